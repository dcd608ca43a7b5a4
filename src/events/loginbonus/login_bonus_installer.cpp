/*
 * Makes the login bonus known to the component system. Its installers bind the save and tuning
 * data, the event and the view factories into a scene's container, from which the controllers then
 * draw.
 */
#include "events/loginbonus/login_bonus_installer.h"

#include "engine/scene/files/component_types.h"
#include "events/common/event_installer.h"
#include "events/common/view/event_view_installer.h"
#include "events/loginbonus/controller/login_bonus_event.h"
#include "events/loginbonus/view/login_bonus_panel_view.h"
#include "events/loginbonus/view/login_bonus_ui_view.h"

class ModelInstaller_LoginBonusEvent : public Installer {
 public:
  void Install(Container& scene) override {
    scene.Bind<LoginBonusSaveData>();
    scene.Bind<LoginBonusTuningData>();
  }
};

class ControllerInstaller_LoginBonusEvent
    : public EventInstaller<LoginBonusEvent, IEventScheduleDataAccess, IRemainingTimeProvider> {};

class ViewInstaller_LoginBonusEvent : public EventViewInstaller {
 public:
  void Install(Container& scene) override {
    // LoginBonusPanelViewController takes its view from this factory, and
    // LoginBonusMasterController takes the board's tab from the stub's; without these bindings
    // neither could make its view.
    BindViewFactory<ILoginBonusPanelView>(scene, _panel);
    BindViewFactory<LoginBonusRewardDisplay>(scene, _day);
    BindViewFactory<INoticeBoardStubView>(scene, _stub);
  }

 private:
  Template _panel, _day, _stub;
  DESCRIBE(_panel, _day, _stub)
};

void AddLoginBonusComponents() {
  ComponentTypes::Add<ModelInstaller_LoginBonusEvent, ControllerInstaller_LoginBonusEvent,
                      ViewInstaller_LoginBonusEvent>();
  // The event and its views are components too, so they are registered beside the installers.
  ComponentTypes::Add<LoginBonusEvent, LoginBonusUIView, LoginBonusPanelView, LoginBonusRewardDisplay>();
}

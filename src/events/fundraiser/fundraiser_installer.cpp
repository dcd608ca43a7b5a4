/*
 * Makes the fundraiser available to scenes. One installer binds the save record and the event, the
 * other binds factories that build the views from prefabs, and AddFundraiserComponents registers
 * both along with the components themselves.
 */
#include "events/fundraiser/fundraiser_installer.h"

#include "engine/scene/files/component_types.h"
#include "events/common/event_installer.h"
#include "events/common/view/event_view_installer.h"
#include "events/fundraiser/controller/fundraiser_event.h"
#include "events/fundraiser/view/fundraiser_event_notice_board_window_view.h"

class FundraiserEventControllerInstaller
    : public EventInstaller<FundraiserEvent, IEventScheduleDataAccess, IRemainingTimeProvider,
                            IEventSharedDataAccess<FundraiserEventTuningData, FundraiserEventSaveData>> {
 public:
  void Install(Container& scene) override {
    // An event that finds a save record in its container shares it with its controllers and views,
    // instead of filling one of its own.
    scene.Bind<FundraiserEventSaveData>();
    EventInstaller::Install(scene);
  }
};

class ViewInstaller_FundraiserEvent : public EventViewInstaller {
 public:
  void Install(Container& scene) override {
    // The window controller asks the container for this factory in SetupViews, by the interface
    // and not by the view's class.
    BindViewFactory<IFundraiserEventNoticeBoardWindowView>(scene, FundraiserEventNoticeBoardWindowViewPrefab);
    BindViewFactory<INoticeBoardStubView>(scene, FundraiserEventNoticeBoardStubViewPrefab);
  }

 private:
  Template FundraiserEventNoticeBoardWindowViewPrefab, FundraiserEventNoticeBoardStubViewPrefab;
  DESCRIBE(FundraiserEventNoticeBoardWindowViewPrefab, FundraiserEventNoticeBoardStubViewPrefab)
};

void AddFundraiserComponents() {
  ComponentTypes::Add<FundraiserEventControllerInstaller, ViewInstaller_FundraiserEvent>();
  ComponentTypes::Add<FundraiserEvent, FundraiserEventNoticeBoardWindowView, FundraiserGoalView>();
}

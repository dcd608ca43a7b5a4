#include "events/jigsaw/jigsaw_installer.h"

#include "crafting/view/done/in_panel_done_view.h"
#include "engine/scene/files/component_types.h"
#include "events/common/controller/todos/event_todo_controller.h"
#include "events/common/controller/todos/event_todo_list_vm.h"
#include "events/common/event_installer.h"
#include "events/common/event_todo_installer.h"
#include "events/common/view/event_view_installer.h"
#include "events/jigsaw/controller/jigsaw_and_raffle_event.h"
#include "events/jigsaw/controller/jigsaw_display_controller_mock.h"
#include "events/jigsaw/model/raffle_manager.h"
#include "events/jigsaw/view/board/jigsaw_notice_board_window_view.h"
#include "events/jigsaw/view/raffle/raffle_view.h"
#include "events/noticeboard/view/interfaces/i_notice_board_stub_view.h"
#include "ui/hud/section/i_extensible_hud_button_element.h"

class ModelInstaller_JigsawAndRaffleEvent : public Installer {
 public:
  void Install(Container& scene) override {
    scene.Bind<JigsawAndRaffleSaveData, IProvideEventCurrency, IManipulateEventCurrency, IEventYarnSavedState>();
    scene.Bind<JigsawAndRaffleTuningData>();
    auto& save = scene.Get<JigsawAndRaffleSaveData>();
    auto& tuning = scene.Get<JigsawAndRaffleTuningData>();
    scene.BindInstance(save.TodoSave);
    scene.BindInstance(tuning.EventTodoListTuningData);
    scene.BindMade<RaffleMasterData>([data = RaffleMasterData{save.RaffleData, tuning.RaffleTuningData}] {
      return std::make_shared<RaffleMasterData>(data);
    });
    scene.Bind<RaffleManager, IRaffleDisplayDataProvider>();
  }
};

class JigsawAndRaffleControllerInstaller
    : public EventInstaller<JigsawAndRaffleEvent, IEventScheduleDataAccess, IProvideEventContract,
                            IProvideEventTodoData, IRemainingTimeProvider,
                            IEventSharedDataAccess<JigsawAndRaffleTuningData, JigsawAndRaffleSaveData>> {
 public:
  void Install(Container& scene) override {
    EventInstaller::Install(scene);
    scene.Bind<EventTodoListManager>();
    scene.Bind<EventTodoListVM, IEventTodoListVM>(Container::When::Start);
    scene.Bind<EventTodoController, IProvideEventNotificationBadgeData>();
    scene.TickInOrder<EventTodoListManager>();
  }
};

class ViewInstaller_JigsawAndRaffleEvent : public EventViewInstaller {
 public:
  void Install(Container& scene) override {
    BindViewFactory<IJigsawNoticeBoardWindowView>(scene, _window);
    BindViewFactory<INoticeBoardStubView>(scene, _stub);
    BindViewFactory<JigsawDisplayHiddenCellView>(scene, _cover);
    BindViewFactory<RaffleItemView>(scene, _prize);
    BindViewFactory<InPanelDoneView>(scene, _done);
    BindViewFactory<IExtensibleHUDButtonElement>(scene, _leftPanelButton);
    EventTodoController::NoticeFactory::BindFactory(scene, EventTodoController::NoticeFactoryID, _toDoNotice,
                                                    Container::When::FirstUse);
  }

 private:
  Template _window, _stub, _cover, _prize, _done, _leftPanelButton, _toDoNotice;
  DESCRIBE(_window, _stub, _cover, _prize, _done, _leftPanelButton, _toDoNotice)
};

void AddJigsawComponents() {
  ComponentTypes::Add<ModelInstaller_JigsawAndRaffleEvent, JigsawAndRaffleControllerInstaller,
                      ViewInstaller_JigsawAndRaffleEvent>();
  ComponentTypes::Add<JigsawAndRaffleEvent, JigsawNoticeBoardWindowView, JigsawDisplayView, JigsawDisplayHiddenCellView,
                      JigsawDisplayControllerMock, RaffleView, RaffleItemView, RaffleAnimationController>();
  AddEventTodoComponents();
}

/*
 * Wires the jigsaw event into scenes. Separate installers bind its records, its controllers, its
 * view factories, its kinds of to-do and the to-do window's stubs into a container, and one
 * function registers them and the event's views as component types. The records are bound whole
 * first and then in parts, so that raffle and to-do code can ask for just the part it works on.
 * What is bound by reference, or made by a lambda that holds the scene, relies on the scene's
 * container staying alive.
 */
#include "events/jigsaw/jigsaw_installer.h"

#include "crafting/view/done/in_panel_done_view.h"
#include "engine/scene/files/component_types.h"
#include "events/common/event_installer.h"
#include "events/common/view/event_view_installer.h"
#include "events/jigsaw/controller/jigsaw_and_raffle_event.h"
#include "events/jigsaw/controller/jigsaw_display_controller_mock.h"
#include "events/jigsaw/controller/todos/event_todo_controller.h"
#include "events/jigsaw/controller/todos/event_todo_list_vm.h"
#include "events/jigsaw/model/raffle_manager.h"
#include "events/jigsaw/model/todos/event_todo_kinds.h"
#include "events/jigsaw/model/todos/event_todo_master_factory.h"
#include "events/jigsaw/view/board/jigsaw_notice_board_window_view.h"
#include "events/jigsaw/view/raffle/raffle_view.h"
#include "events/jigsaw/view/todos/event_todo_list_view.h"
#include "events/jigsaw/view/todos/event_todo_stub_view.h"
#include "events/noticeboard/view/interfaces/i_notice_board_stub_view.h"
#include "ui/hud/section/i_extensible_hud_button_element.h"

class ModelInstaller_JigsawAndRaffleEvent : public Installer {
 public:
  void Install(Container& scene) override {
    // The save answers to all four types. Coupons that the raffle spends through
    // IManipulateEventCurrency are thus the save's own count, with no second purse to keep in
    // step.
    scene.Bind<JigsawAndRaffleSaveData, IProvideEventCurrency, IManipulateEventCurrency, IEventYarnSavedState>();
    scene.Bind<JigsawAndRaffleTuningData>();
    // These must stay references. The parts bound below belong to these two objects; with a copy,
    // the to-do list and the raffle would write to a local that is gone when Install returns.
    auto& save = scene.Get<JigsawAndRaffleSaveData>();
    auto& tuning = scene.Get<JigsawAndRaffleTuningData>();
    scene.BindInstance(save.TodoSave);
    scene.BindInstance(tuning.EventTodoListTuningData);
    // RaffleMasterData is just two references, so copying it into the lambda and again into the
    // shared object copies no records. The capture is by value because the local is gone once
    // Install has returned.
    scene.BindMade<RaffleMasterData>([data = RaffleMasterData{save.RaffleData, tuning.RaffleTuningData}] {
      return std::make_shared<RaffleMasterData>(data);
    });
    // Its constructor asks for RaffleMasterData and IManipulateEventCurrency, bound above, and
    // also for IRewardManager and ShopManager, which this installer doesn't bind: the container
    // must get them elsewhere.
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
  // A new template belongs in three places: here, in DESCRIBE and in a binding in Install.
  Template _window, _stub, _cover, _prize, _done, _leftPanelButton, _toDoNotice;
  DESCRIBE(_window, _stub, _cover, _prize, _done, _leftPanelButton, _toDoNotice)
};

// The kinds of its to-dos.
class EventToDoInstaller : public Installer {
 public:
  void Install(Container& scene) override {
    scene.BindMade<EventTodoMasterFactory>([&scene] {
      auto factory = std::make_shared<EventTodoMasterFactory>();
      // What is registered is a maker, not a to-do: no object of the kind exists until the maker
      // is called, and each call asks the scene to make one.
      factory->RegisterFactory("basic", Maker<BasicEventToDo>(scene));
      factory->RegisterFactory("dog_unlock", Maker<DogUnlockToDo>(scene));
      factory->RegisterFactory("daily", Maker<DailyTodo>(scene));
      factory->RegisterFactory("levelup", Maker<LevelupTodo>(scene));
      factory->RegisterFactory("dogskinunlock", Maker<DogSkinUnlockTodo>(scene));
      factory->RegisterFactory("storypost", Maker<DogBlogPostsTodo>(scene));
      factory->RegisterFactory("buybundles", Maker<BuyBundlesTodo>(scene));
      return factory;
    });
  }

 private:
  template <class Kind>
  static EventTodoMasterFactory::EventTodoFactory Maker(Container& scene) {
    // Holds the scene by reference, so neither the maker nor the factory that keeps it may be used
    // after the scene is gone.
    return [&scene] { return scene.Make<Kind>(); };
  }
};

// In the scene of their window.
class EventTodoViewInstaller : public Installer {
 public:
  void Install(Container& scene) override {
    // Copies the stub under its parent and binds one slot's data in the copy's own container, so
    // that each view finds its own slot and not a neighbour's. The template is captured by value,
    // which lets the factory work without this installer. The data is an interface passed by
    // reference, so the slot's adapter must outlive the view made for it.
    const auto create = [stub = _stubView](ITodoSlotDisplayData& data, Object& parent) {
      return stub.Copy(parent, [&](Container& own) { own.BindInstance(data); }).Get<EventTodoStubView>();
    };
    scene.BindMade<EventTodoStubView::Factory>(
        [create] { return std::make_shared<EventTodoStubView::Factory>(create); });
    // The handle is dereferenced at once, so the currency display must be set before Install runs.
    scene.BindInstance(*_currencyDisplay);
  }

 private:
  Template _stubView;
  Handle<BasicEventCurrencyDisplay> _currencyDisplay;
  DESCRIBE(_stubView, _currencyDisplay)
};

void AddJigsawComponents() {
  ComponentTypes::Add<ModelInstaller_JigsawAndRaffleEvent, JigsawAndRaffleControllerInstaller,
                      ViewInstaller_JigsawAndRaffleEvent>();
  ComponentTypes::Add<JigsawAndRaffleEvent, JigsawNoticeBoardWindowView, JigsawDisplayView, JigsawDisplayHiddenCellView,
                      JigsawDisplayControllerMock, RaffleView, RaffleItemView, RaffleAnimationController>();
  ComponentTypes::Add<EventToDoInstaller, EventTodoViewInstaller, EventTodoListView, EventTodoStubView>();
}

/*
 * Sets up what an event needs to make its to-dos and to show them. One installer fills a master
 * factory with a maker for each kind, under a string key; the other binds a factory that copies a
 * stub view for a to-do's data. AddEventTodoComponents makes both, and the two views, known to
 * scene files.
 */
#include "events/common/event_todo_installer.h"

#include "engine/scene/files/component_types.h"
#include "events/common/model/todos/event_todo_kinds.h"
#include "events/common/model/todos/event_todo_master_factory.h"
#include "events/common/view/todos/event_todo_list_view.h"
#include "events/common/view/todos/event_todo_stub_view.h"

// In the scene of an event that has to-dos: their kinds.
class EventToDoInstaller : public Installer {
 public:
  void Install(Container& scene) override {
    scene.BindMade<EventTodoMasterFactory>([&scene] {
      auto factory = std::make_shared<EventTodoMasterFactory>();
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
    // Nothing is made until the maker is called. It refers to the scene's container, so it mustn't
    // be called after that has gone.
    return [&scene] { return scene.Make<Kind>(); };
  }
};

// In the scene of their window.
class EventTodoViewInstaller : public Installer {
 public:
  void Install(Container& scene) override {
    // The data is bound in the copy's own container, so stubs under one parent don't get each
    // other's to-do.
    const auto create = [stub = _stubView](ITodoSlotDisplayData& data, Object& parent) {
      return stub.Copy(parent, [&](Container& own) { own.BindInstance(data); }).Get<EventTodoStubView>();
    };
    scene.BindMade<EventTodoStubView::Factory>(
        [create] { return std::make_shared<EventTodoStubView::Factory>(create); });
    // The scene file has to set _currencyDisplay, as it is dereferenced here.
    scene.BindInstance(*_currencyDisplay);
  }

 private:
  Template _stubView;
  Handle<BasicEventCurrencyDisplay> _currencyDisplay;
  DESCRIBE(_stubView, _currencyDisplay)
};

void AddEventTodoComponents() {
  ComponentTypes::Add<EventToDoInstaller, EventTodoViewInstaller, EventTodoListView, EventTodoStubView>();
}

#pragma once
#include <functional>
#include <map>
#include <memory>

#include "engine/core/log/log.h"
#include "events/jigsaw/model/todos/i_event_todo.h"

// Makes to-dos by the TaskTypeID of their configuration, so that a list needn't know the kinds.
//
//   factory.RegisterFactory("daily", [] { return std::make_shared<DailyTodo>(); });
class EventTodoMasterFactory {
 public:
  using EventTodoFactory = std::function<std::shared_ptr<IEventTodo>()>;

  void RegisterFactory(const std::string& id, EventTodoFactory factory) { _todoFactories[id] = std::move(factory); }

  // Both answer with none for an unknown kind. What they make doesn't watch the game yet.
  std::shared_ptr<IEventTodo> GenerateTodo(const EventTodoConfig& todoConfig) const {
    const auto factory = _todoFactories.find(todoConfig.TaskTypeID);
    if (factory == _todoFactories.end()) {
      Log::Error("Null factory for " + todoConfig.TaskTypeID);
      return nullptr;
    }
    std::shared_ptr<IEventTodo> todo = factory->second();
    todo->Configure(todoConfig);
    return todo;
  }
  std::shared_ptr<IEventTodo> DeserializeTodo(const EventTodoConfig& todoConfig, std::string_view saveData) const {
    std::shared_ptr<IEventTodo> todo = GenerateTodo(todoConfig);
    if (todo) todo->Deserialize(saveData);
    return todo;
  }

 private:
  std::map<std::string, EventTodoFactory> _todoFactories;
};

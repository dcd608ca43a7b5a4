#pragma once
#include <string>
#include <string_view>

#include "engine/core/data/described.h"
#include "engine/core/run/event.h"

struct EventTodoConfig {
  std::string ConfigID;
  std::string TaskTypeID;    // its kind: "basic"
  std::string StringConfig;  // what the kind wants to know: "PET_ANY 10"
  DESCRIBE(ConfigID, TaskTypeID, StringConfig)
};

// Measures something that the player does against a goal. It is configured, perhaps restored, and watches the game
// from Initialize to Dispose.
struct IEventTodo {
  virtual ~IEventTodo() = default;

  Event<IEventTodo&, float, float> OnProgressMade;  // from, to

  virtual const std::string& ConfigID() const = 0;
  virtual bool IsComplete() const = 0;
  virtual float CurrentProgress() const = 0;
  virtual float GoalProgress() const = 0;

  virtual void Configure(const EventTodoConfig& config) = 0;
  virtual std::string Serialize() const = 0;
  virtual void Deserialize(std::string_view serialized) = 0;  // throws when it can't be read
  virtual void Initialize() = 0;
  virtual void Dispose() = 0;
};

struct IProvideEventTodoFactoryConfig {
  virtual ~IProvideEventTodoFactoryConfig() = default;
  virtual Maybe<const EventTodoConfig> FindTodoConfig(std::string_view id) const = 0;
};

#pragma once
#include "engine/core/run/lifetime.h"

struct CustomYarnData;
struct IEventYarnSavedState;

// The variables of the story on the stage, as far as an event takes part in them.
struct IYarnEventVariableStorage {
  virtual ~IYarnEventVariableStorage() = default;
  virtual void RegisterVariableStorageTarget(Maybe<IEventYarnSavedState> target) = 0;
  virtual void SetYarnCompleted(const CustomYarnData& request) = 0;  // marks its node as played, if there is a target
};

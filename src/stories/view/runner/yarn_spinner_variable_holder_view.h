#pragma once
#include "engine/scene/objects/component.h"
#include "engine/story/in_memory_variable_storage.h"

// The variables of a story in a scene that no event takes part in. They begin empty and end with it.
// Nothing in the game uses it yet.
class YarnSpinnerVariableHolderView : public Component, public InMemoryVariableStorage {
 public:
  void OnCreate() override { ResetToDefaults(); }
  DESCRIBE()
};

#pragma once
#include <string_view>

#include "engine/story/story_value.h"

// Where a story keeps its variables. Names begin with "$"; one that was never set is null.
class IStoryVariableStorage {
 public:
  virtual ~IStoryVariableStorage() = default;
  virtual StoryValue GetValue(std::string_view name) const = 0;
  virtual void SetValue(std::string_view name, const StoryValue& value) = 0;
  virtual void ResetToDefaults() = 0;  // the runner never does
};

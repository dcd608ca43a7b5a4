#pragma once
#include "engine/scene/drawing/label.h"
#include "engine/story/in_memory_variable_storage.h"
#include "stories/model/i_event_yarn_saved_state.h"
#include "stories/view/interfaces/i_yarn_event_variable_storage.h"

// The variables of the story on the stage. They end with the scene, but in an event's story those that begin with
// "$EVENT_" are kept by the event too, and read as texts.
class YarnSpinnerEventVariableStorage : public Component,
                                        public InMemoryVariableStorage,
                                        public virtual IYarnEventVariableStorage {
 public:
  void Initialise(Container& container) override;

  void RegisterVariableStorageTarget(Maybe<IEventYarnSavedState> target) override { _storageTarget = target; }
  bool FilterVariableName(std::string_view name) const;  // whether the event keeps it
  void SetYarnCompleted(const CustomYarnData& request) override;

  StoryValue GetValue(std::string_view name) const override;
  void SetValue(std::string_view name, const StoryValue& value) override;
  void ResetToDefaults() override;

 private:
  void ShowVariables() const;

  Maybe<IEventYarnSavedState> _storageTarget;
  Handle<Label> _debugText;  // if any: lists them for developers
  DESCRIBE(_debugText)
};

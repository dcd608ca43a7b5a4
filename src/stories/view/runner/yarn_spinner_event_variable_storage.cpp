/*
 * Holds a story's variables in memory and, while a target is set, shares those beginning with
 * "$EVENT_" with an event's saved state. Shared names are read from the target but written to
 * both.
 */
#include "stories/view/runner/yarn_spinner_event_variable_storage.h"

#include "app/settings/application_settings.h"
#include "app/state/custom_yarn_data.h"
#include "engine/core/run/container.h"
#include "engine/scene/objects/object.h"

void YarnSpinnerEventVariableStorage::Initialise(Container& container) {
  // The exchange also clears the handle, which is how ShowVariables knows that there is no label.
  if (_debugText && !container.Get<ApplicationSettings>().EnableDeveloperFeatures)
    std::exchange(_debugText, nullptr)->Owner().Destroy();
}

bool YarnSpinnerEventVariableStorage::FilterVariableName(std::string_view name) const {
  // True implies that a target is set; GetValue and SetValue rely on this when they dereference
  // it.
  return _storageTarget && name.starts_with("$EVENT_");
}

void YarnSpinnerEventVariableStorage::SetYarnCompleted(const CustomYarnData& request) {
  if (_storageTarget) _storageTarget->SetCompletedPlayed(request.NodeID);
}

StoryValue YarnSpinnerEventVariableStorage::GetValue(std::string_view name) const {
  return FilterVariableName(name) ? _storageTarget->GetYarnValue(name) : InMemoryVariableStorage::GetValue(name);
}

void YarnSpinnerEventVariableStorage::SetValue(std::string_view name, const StoryValue& value) {
  if (FilterVariableName(name)) _storageTarget->SetYarnValue(name, value.AsText());
  InMemoryVariableStorage::SetValue(name, value);
  ShowVariables();
}

void YarnSpinnerEventVariableStorage::ResetToDefaults() {
  if (_storageTarget) _storageTarget->ResetYarnToDefaults();
  InMemoryVariableStorage::ResetToDefaults();
  ShowVariables();
  if (!_storageTarget) return;
  // This has to follow both resets, or the values copied from the target would be wiped from
  // memory again.
  for (const std::string& name : _storageTarget->GetAllYarnKeys()) SetValue(name, _storageTarget->GetYarnValue(name));
}

void YarnSpinnerEventVariableStorage::ShowVariables() const {
  if (!_debugText) return;
  std::string text;
  for (const auto& [name, value] : GetAll()) text += name + " = " + value.AsText() + "\n";
  _debugText->SetText(text);
}

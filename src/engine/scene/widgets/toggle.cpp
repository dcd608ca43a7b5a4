/*
 * Switches the parts shown for on and off, and lets a group keep its choice single. A click runs
 * Switch(), which leaves a group's toggle on. Turning one on makes the group turn the others off
 * and call Chosen before the toggle's own Changed.
 */
#include "engine/scene/widgets/toggle.h"

#include "engine/scene/objects/object.h"

void Toggle::Initialise(Container&) {
  Owner().GetOrAdd<Button>().Clicked.Add<&Toggle::Switch>(*this);
  ShowParts();
}

void Toggle::Switch() {
  if (!_isOn || !Owner().GetInParents<ToggleGroup>()) SetOn(!_isOn);
}

void Toggle::SetOn(bool isOn) {
  if (_isOn == isOn) return;
  _isOn = isOn;
  ShowParts();
  // Turning off doesn't reach the group, so TakeOn() can turn the others off without being called
  // again. _isOn is already set, as Current() looks for it.
  const Handle<ToggleGroup> group = isOn ? Owner().GetInParents<ToggleGroup>() : nullptr;
  if (group) group->TakeOn(*this);
  Changed(isOn);
}

void Toggle::ShowParts() const {
  if (On) On->SetActive(_isOn);
  if (Off) Off->SetActive(!_isOn);
  if (Page) Page->SetActive(_isOn);
}

int32_t ToggleGroup::Current() const {
  const auto toggles = Owner().GetAllInChildren<Toggle>();
  const auto on = std::ranges::find_if(toggles, [](const Handle<Toggle>& toggle) { return toggle->IsOn(); });
  return on == toggles.end() ? -1 : static_cast<int32_t>(on - toggles.begin());
}

void ToggleGroup::Choose(int32_t index) {
  Owner().GetAllInChildren<Toggle>().at(static_cast<std::size_t>(index))->SetOn(true);
}

void ToggleGroup::TakeOn(const Toggle& toggle) {
  for (const Handle<Toggle>& other : Owner().GetAllInChildren<Toggle>())
    if (other.Get() != &toggle) other->SetOn(false);
  Chosen(Current());
}

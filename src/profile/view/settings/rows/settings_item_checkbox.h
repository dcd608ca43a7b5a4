/*
 * Adds a switch to the titled row and passes its changes on with the new state, once Initialise
 * has linked the two.
 */
#pragma once
#include "engine/scene/widgets/toggle.h"
#include "profile/view/settings/rows/settings_item_base.h"

// Nothing in the game uses it yet.
class SettingsItemCheckbox : public SettingsItemBase {
 public:
  Event<bool> OnToggleChanged;

  void SetValue(bool isOn) { ToggleField->SetOn(isOn); }
  void Initialise(Container&) override {
    ToggleField->Changed.Add(*this, [this](bool isOn) { OnToggleChanged(isOn); });
  }

 private:
  Handle<Toggle> ToggleField;
  DESCRIBE_MORE(SettingsItemBase, ToggleField)
};

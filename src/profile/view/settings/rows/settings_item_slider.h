/*
 * Adds a slider to the titled row and passes its changes on once Initialise has linked them.
 */
#pragma once
#include <algorithm>

#include "engine/scene/widgets/slider.h"
#include "profile/view/settings/rows/settings_item_base.h"

// Nothing in the game uses it yet.
class SettingsItemSlider : public SettingsItemBase {
 public:
  Event<float> OnValueChanged;

  void SetRange(float minValue, float maxValue) {
    Slider->Least = minValue;
    Slider->Most = maxValue;
    // Brings the old value into the new range: 8 becomes 5 in a range of 0 to 5. The least must
    // not exceed the most, as std::clamp requires.
    SetValue(std::clamp(GetValue(), minValue, maxValue));
  }
  void SetValue(float value) { Slider->SetValue(value); }
  float GetValue() const { return Slider->Value(); }
  void Initialise(Container&) override {
    Slider->Changed.Add(*this, [this](float value) { OnValueChanged(value); });
  }

 private:
  // The member hides the type of the same name, hence the leading colons.
  Handle<::Slider> Slider;
  DESCRIBE_MORE(SettingsItemBase, Slider)
};

/*
 * Declares a slider whose presses and drags end in SetValue, which keeps the number in range and
 * tells Changed.
 */
#pragma once
#include "engine/core/run/event.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/touch/touch.h"

// A value to be set with a finger along its element.
class Slider : public Component, public IPressHandler, public IDragHandler {
 public:
  Event<float> Changed;

  Handle<RectTransform> Fill, Knob;
  // Setting these moves neither the value nor the parts; the next SetValue that changes the value
  // does.
  float Least = 0, Most = 1;
  bool IsWhole = false;  // whole numbers only

  float Value() const { return _value; }
  void SetValue(float value);

  void Initialise(Container& container) override;

 private:
  void OnPress(Touch& touch) override;
  void OnBeginDrag(Touch& touch) override;
  void OnDrag(Touch& touch) override;
  void ShowValue() const;
  // _pressedAt lets OnBeginDrag undo what the press has set.
  float _value = 0, _pressedAt = 0;
  DESCRIBE_AS("Fill", Fill, "Knob", Knob, "Least", Least, "Most", Most, "IsWhole", IsWhole, "Value", _value)
  CALLABLE(&Slider::SetValue)
};

#pragma once
#include "engine/scene/layout/rect_transform.h"

// Shows how much of something is done: its fill grows from the left.
class ProgressBar : public Component {
 public:
  Handle<RectTransform> Fill;

  float Value() const { return _value; }
  void SetValue(float value);  // 0 to 1

  void Initialise(Container& container) override;
  void OnUpdate() override;

 private:
  void ShowValue();
  float _value = 0;
  Vector2 _room;
  DESCRIBE_AS("Fill", Fill, "Value", _value)
  CALLABLE(&ProgressBar::SetValue)
};

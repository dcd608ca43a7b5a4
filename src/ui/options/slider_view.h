#pragma once
#include "engine/core/run/event.h"
#include "engine/scene/objects/component.h"

struct ISliderView {
  virtual ~ISliderView() = default;
  Event<ISliderView&, float> OnSliderChanged;
  virtual void SetLimits(float minValue, float maxValue) = 0;
};

// Only carries the interface: it has no limits and never changes. What players move is the engine's Slider.
// Nothing in the game uses it yet.
class SliderView : public Component, public virtual ISliderView {
 public:
  void SetLimits(float, float) override {}
};

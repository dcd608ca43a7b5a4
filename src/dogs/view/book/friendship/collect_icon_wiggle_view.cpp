/*
 * Moves its object up and down and turns it on sine waves of the clock, around _startPos, until
 * Reset clears the flag and puts it back at rest.
 */
#include "dogs/view/book/friendship/collect_icon_wiggle_view.h"

#include <cmath>
#include <numbers>

#include "engine/core/run/clock.h"
#include "engine/scene/objects/object.h"

void CollectIconWiggleView::OnUpdate() {
  if (!_animate) return;
  // A frequency of 2 makes one full swing a second.
  const auto wave = [](float frequency) {
    return static_cast<float>(std::sin(Clock::Time() * std::numbers::pi * frequency));
  };
  Owner().SetLocalPosition(_startPos + Vector2{0, _posAmplitude * wave(_posFrequency)});
  Owner().SetLocalRotation(_rotAmplitude * wave(_rotFrequency));
}

void CollectIconWiggleView::Reset() {
  _animate = false;
  Owner().SetLocalPosition(_startPos);
  Owner().SetLocalRotation(0);
}

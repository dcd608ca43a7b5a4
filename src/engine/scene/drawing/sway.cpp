/*
 * Shifts and swells its element along half a sine wave, up and back, once in each Period of real
 * time.
 */
#include "engine/scene/drawing/sway.h"

#include <cmath>
#include <numbers>

#include "engine/core/run/clock.h"
#include "engine/scene/layout/rect_transform.h"

void Sway::OnUpdate() {
  // Held at 1 once Duration is over: with 1 and a Period of 3 it moves for a second and rests for
  // two.
  const double way = std::min(1., std::fmod(Clock::UnscaledTime(), Period) / Duration);
  const auto share = static_cast<float>(std::max(0., std::sin(way * std::numbers::pi)));
  Existing(Owner().GetRect())->SetShift(Shift * share, 1 + Growth * share);
}

/*
 * Holds the two timers of the overlays, one for a delayed Recheck and one for the glide. Each late
 * update runs a due Recheck first, so that Place already works with the new target.
 */
#include "tutorial/view/overlay/guidance_overlay.h"

#include <cmath>
#include <numbers>

#include "engine/core/run/clock.h"

namespace {

constexpr double RecheckDelay = 0.2;  // a window that opens registers many targets at once
constexpr double GlidesASecond = 3;

}  // namespace

void GuidanceOverlay::Initialise(Container&) { _canvas = Canvas::Of(Owner()); }

// Each call puts the recheck off: calls at 1.0 and 1.1 seconds lead to a single one at 1.3.
void GuidanceOverlay::RecheckSoon() { _recheckTime = Clock::Time() + RecheckDelay; }

void GuidanceOverlay::OnLateUpdate() {
  if (_recheckTime && Clock::Time() >= *_recheckTime) {
    _recheckTime.reset();
    Recheck();
  }
  Place();
}

void GuidanceOverlay::BeginGlide(const Handle<Object>& from) {
  if (from) _glideStart = from->LocalPosition();
  _glideTime = Clock::Time();
}

float GuidanceOverlay::GlideShare() {
  const double done = _glideTime ? (Clock::Time() - *_glideTime) * GlidesASecond : 1;
  if (done < 1) return std::clamp(LerpCurve.At(static_cast<float>(done)), 0.f, 1.f);
  _glideTime.reset();
  return 1;
}

float GuidanceOverlay::TurnOf(Vector2 up) { return std::atan2(-up.x, up.y) * 180 / std::numbers::pi_v<float>; }

// From 350 to 10 degrees the remainder is 20, not -340, so half the way is 360.
float GuidanceOverlay::TurnTowards(float from, float to, float by) {
  return from + std::remainder(to - from, 360.f) * by;
}

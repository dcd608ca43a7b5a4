#pragma once
#include <algorithm>

#include "engine/core/run/clock.h"
#include "engine/core/values/values.h"

// Where something stands in this frame that glides to its place, fast at first. The place may change meanwhile.
//
//   card.SetAnchoredPosition(Glide(card.AnchoredPosition(), place));
inline Vector2 Glide(Vector2 from, Vector2 to) {
  constexpr float Rate = 10;  // the share of the way that is left, in a second
  return Distance(from, to) < 1 ? to : Lerp(from, to, std::min(1.f, Rate * Clock::Delta()));
}

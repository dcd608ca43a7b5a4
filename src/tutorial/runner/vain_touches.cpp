#include "tutorial/runner/vain_touches.h"

#include <algorithm>

#include "engine/core/run/clock.h"
#include "engine/scene/touch/touch.h"
#include "tutorial/model/guidance_target_name.h"

namespace {

constexpr int32_t Enough = 6;
// Short strokes add up, and whoever opens windows or turns pages of their own closes them and leafs back again.
constexpr int32_t EnoughOfMany = 24;
constexpr const char* Scrolling = "Scrolling";
constexpr double Pause = 0.5;  // seconds: a nervous finger counts once, and each touch has the time to do something

bool IsTouchedOften(const std::string& target) {
  return target == Scrolling || target == NameOf(GuidanceTargetName::DOG_VIEW_RUB) ||
         target == NameOf(GuidanceTargetName::CLOSE_DOG_INV) ||
         target.starts_with(NameOf(GuidanceTargetName::CAROUSEL_LEFT)) ||
         std::ranges::count(WindowCrosses, target, NameOf<GuidanceTargetName>) > 0;
}

}  // namespace

void VainTouches::Add(const std::string& target) {
  if (Clock::Time() - std::exchange(_last, Clock::Time()) >= Pause) _touched = target;
}

void VainTouches::WatchFingers() {
  for (const auto* touches : {&Touches::All(), &Touches::Lifted()})
    _hasMoved |= std::ranges::any_of(*touches, &Touch::HasLeftItsSpot);
}

// A finger that moves taps nothing, but scrolls a list, a page or the room, unless it carries something.
void VainTouches::CountLast() {
  if (!_touched.empty()) ++_counts[_hasMoved && !_isCarrying ? Scrolling : _touched];
  _touched.clear();
  _hasMoved = _isCarrying = false;
}

bool VainTouches::AreEnough() {
  WatchFingers();
  if (!Touches::All().empty() || !Touches::Lifted().empty()) return false;  // what is let go is put down first
  CountLast();
  const auto isVain = [](const auto& touched) {
    return touched.second >= (IsTouchedOften(touched.first) ? EnoughOfMany : Enough);
  };
  return std::ranges::any_of(_counts, isVain) && Clock::Time() - _last >= Pause;
}

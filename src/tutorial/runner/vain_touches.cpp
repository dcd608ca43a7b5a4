#include "tutorial/runner/vain_touches.h"

#include <algorithm>

#include "engine/core/run/clock.h"
#include "engine/scene/drawing/display.h"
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

// A finger that moves taps nothing, but scrolls a list, a page or the room. What is to be carried leaves its drawer.
bool HasScrolled(const std::string& target, const Touch& touch) {
  const float up = std::abs(touch.Screen.y - touch.Pressed.y);
  const bool isCarried = target.find("_INV_STUB") != std::string::npos && up > Display::Size().y / 10;
  return touch.HasLeftItsSpot() && !isCarried;
}

}  // namespace

void VainTouches::Add(const std::string& target) {
  if (Clock::Time() - std::exchange(_last, Clock::Time()) >= Pause) _touched = target;
}

void VainTouches::CountLast() {
  const auto hasScrolled = [this](const Touch& touch) { return HasScrolled(_touched, touch); };
  if (!_touched.empty()) ++_counts[std::ranges::any_of(Touches::Lifted(), hasScrolled) ? Scrolling : _touched];
  _touched.clear();
}

bool VainTouches::AreEnough() {
  if (!Touches::All().empty()) return false;
  CountLast();
  const auto isVain = [](const auto& touched) {
    return touched.second >= (IsTouchedOften(touched.first) ? EnoughOfMany : Enough);
  };
  return std::ranges::any_of(_counts, isVain) && Clock::Time() - _last >= Pause;
}

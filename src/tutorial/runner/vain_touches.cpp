#include "tutorial/runner/vain_touches.h"

#include <algorithm>

#include "engine/core/run/clock.h"
#include "engine/scene/touch/touch.h"
#include "tutorial/model/guidance_target_name.h"

namespace {

constexpr int32_t Enough = 6;
// Short strokes add up, and whoever opens windows of their own closes them again.
constexpr int32_t EnoughOfMany = 24;
constexpr GuidanceTargetName TouchedOften[] = {GuidanceTargetName::DOG_VIEW_RUB,  GuidanceTargetName::HUD_CLOSE_BUTTON,
                                               GuidanceTargetName::KITCHEN_CLOSE, GuidanceTargetName::WORKSHOP_CLOSE,
                                               GuidanceTargetName::WINDOW_CLOSE,  GuidanceTargetName::CLOSE_DOG_INV};
constexpr double Pause = 0.5;  // seconds: a nervous finger counts once, and each touch has the time to do something

}  // namespace

void VainTouches::Add(const std::string& target) {
  if (Clock::Time() - std::exchange(_last, Clock::Time()) >= Pause) ++_counts[target];
}

bool VainTouches::AreEnough() const {
  const auto isVain = [](const auto& touched) {
    const bool isOften = std::ranges::count(TouchedOften, touched.first, NameOf<GuidanceTargetName>) > 0;
    return touched.second >= (isOften ? EnoughOfMany : Enough);
  };
  return std::ranges::any_of(_counts, isVain) && Touches::All().empty() && Clock::Time() - _last >= Pause;
}

#include "tutorial/runner/vain_touches.h"

#include <algorithm>

#include "engine/core/run/clock.h"
#include "engine/scene/touch/touch.h"
#include "tutorial/model/guidance_target_name.h"

namespace {

constexpr int32_t Enough = 6, EnoughStrokes = 24;  // short ones add up
constexpr double Pause = 0.5;  // seconds: a nervous finger counts once, and each touch has the time to do something

}  // namespace

void VainTouches::Add(const std::string& target) {
  if (Clock::Time() - std::exchange(_last, Clock::Time()) >= Pause) ++_counts[target];
}

bool VainTouches::AreEnough() const {
  const auto isVain = [](const auto& touched) {
    return touched.second >= (touched.first == NameOf(GuidanceTargetName::DOG_VIEW_RUB) ? EnoughStrokes : Enough);
  };
  return std::ranges::any_of(_counts, isVain) && Touches::All().empty() && Clock::Time() - _last >= Pause;
}

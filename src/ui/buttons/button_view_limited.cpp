/*
 * Decides which taps count, by the time and place of the last one that TakeClick accepted.
 */
#include "ui/buttons/button_view_limited.h"

#include "content/tables/constants_manager.h"
#include "engine/core/run/clock.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/widgets/button.h"

bool ButtonViewLimited::LimitClick() {
  // The double-tap check comes before DisableLimiter, so it holds for unlimited buttons too.
  if (!_isEnabled || (DropsDoubleTaps && IsSecondTap())) return false;
  return DisableLimiter || TakeClick(EnableCustomLimit ? CustomLimit : GameConstants::MaxButtonSpamLimit);
}

bool ButtonViewLimited::LimitClickStatic() { return TakeClick(GameConstants::MaxButtonSpamLimit); }

bool ButtonViewLimited::TakeClick(float limit) {
  const float now = static_cast<float>(Clock::UnscaledTime());
  // With a limit of 0.5 and a last tap at 10.0, one at 10.3 is refused, as 10.0 > 9.8. Refused
  // taps don't lengthen the wait.
  if (LastClickTime > now - limit) return false;
  LastClickTime = now;
  LastClickPlace = Touches::Pointer();
  return true;
}

bool ButtonViewLimited::IsSecondTap() {
  constexpr double Longest = 0.5;  // seconds between the two
  // On a screen 1920 wide, this is 120.
  const float near = static_cast<float>(Display::Size().x) / 16;
  return Clock::UnscaledTime() - LastClickTime < Longest && Distance(Touches::Pointer(), LastClickPlace) < near;
}

void ButtonViewLimited::TriggerPointerClick() {
  const Handle<Button> button = Owner().Get<Button>();
  if (!button || button->IsUsable()) OnPointerClick();
}

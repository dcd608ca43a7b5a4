#include "ui/buttons/button_view_limited.h"

#include "content/tables/constants_manager.h"
#include "engine/core/run/clock.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/widgets/button.h"

void ButtonViewLimited::OnClick(Touch& touch) {
  if (RefusesTappingOn == 0) return TriggerPointerClick();
  if (Clock::UnscaledTime() - touch.ElsewhereAt < RefusesTappingOn) return;
  const bool isHeldUp = !DisableLimiter && IsHeldUp(Limit());
  TriggerPointerClick();
  if (!isHeldUp) Touches::TurnPage(touch);  // the next offer may have the same button
}

bool ButtonViewLimited::LimitClick() {
  if (!_isEnabled || (DropsDoubleTaps && IsSecondTap())) return false;
  return DisableLimiter || TakeClick(Limit());
}

bool ButtonViewLimited::LimitClickStatic() { return TakeClick(GameConstants::MaxButtonSpamLimit); }

float ButtonViewLimited::Limit() const { return EnableCustomLimit ? CustomLimit : GameConstants::MaxButtonSpamLimit; }

bool ButtonViewLimited::IsHeldUp(float limit) {
  return LastClickTime > static_cast<float>(Clock::UnscaledTime()) - limit;
}

bool ButtonViewLimited::TakeClick(float limit) {
  if (IsHeldUp(limit)) return false;
  LastClickTime = static_cast<float>(Clock::UnscaledTime());
  LastClickPlace = Touches::Pointer();
  return true;
}

bool ButtonViewLimited::IsSecondTap() {
  constexpr double Longest = 0.5;  // seconds between the two
  const float near = static_cast<float>(Display::Size().x) / 16;
  return Clock::UnscaledTime() - LastClickTime < Longest && Distance(Touches::Pointer(), LastClickPlace) < near;
}

void ButtonViewLimited::TriggerPointerClick() {
  const Handle<Button> button = Owner().Get<Button>();
  if (!button || button->IsUsable()) OnPointerClick();
}

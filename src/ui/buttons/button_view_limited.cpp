#include "ui/buttons/button_view_limited.h"

#include "content/tables/constants_manager.h"
#include "engine/core/run/clock.h"
#include "engine/scene/widgets/button.h"

bool ButtonViewLimited::LimitClick() {
  if (!_isEnabled) return false;
  return DisableLimiter || TakeClick(EnableCustomLimit ? CustomLimit : GameConstants::MaxButtonSpamLimit);
}

bool ButtonViewLimited::LimitClickStatic() { return TakeClick(GameConstants::MaxButtonSpamLimit); }

bool ButtonViewLimited::TakeClick(float limit) {
  const float now = static_cast<float>(Clock::UnscaledTime());
  if (LastClickTime > now - limit) return false;
  LastClickTime = now;
  return true;
}

void ButtonViewLimited::TriggerPointerClick() {
  const Handle<Button> button = Owner().Get<Button>();
  if (!button || button->IsUsable()) OnPointerClick();
}

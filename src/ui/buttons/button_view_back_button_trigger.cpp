/*
 * Lets the back key press the first active button of a list, which Initialise fills with the
 * neighbouring one if it is empty.
 */
#include "ui/buttons/button_view_back_button_trigger.h"

void ButtonViewBackButtonTrigger::Initialise(Container& container) {
  if (Buttons.empty()) Buttons.push_back(Owner().Get<ButtonViewLimited>());
  WindowBackKey::Initialise(container);
}

bool ButtonViewBackButtonTrigger::TriggerBackButton() {
  const auto found = std::ranges::find_if(Buttons, [](const auto& button) { return button && button->IsActive(); });
  if (found == Buttons.end()) return false;
  (*found)->TriggerPointerClick();
  // Says that a button was found, even if its limiter then drops the tap.
  return true;
}

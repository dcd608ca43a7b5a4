#include "ui/buttons/button_view_back_button_trigger.h"

#include "ui/hud/back_button_manager.h"

void ButtonViewBackButtonTrigger::Initialise(Container& container) {
  if (Buttons.empty()) Buttons.push_back(Owner().Get<ButtonViewLimited>());
  if (const auto manager = container.Find<BackButtonManager>()) manager->RegisterBackButtonHandler(*this);
}

bool ButtonViewBackButtonTrigger::TriggerBackButton() {
  const auto found = std::ranges::find_if(Buttons, [](const auto& button) { return button && button->IsActive(); });
  if (found == Buttons.end()) return false;
  (*found)->TriggerPointerClick();
  return true;
}

/*
 * Stores what the features bring by button, and answers the router from it.
 */
#include "ui/hud/hud_features.h"

// A second window for a button replaces the first, while alerts add up.
void HudFeatures::AddWindow(ButtonIDs button, MakeWindow make) { _windows[button] = std::move(make); }

void HudFeatures::AddAlert(ButtonIDs button, std::function<bool()> isDue) { _alerts.emplace(button, std::move(isDue)); }

ButtonIDs HudFeatures::Buttons() const {
  // These open through GetDogBook and MakeDrawer, so _windows doesn't list them.
  ButtonIDs buttons = ButtonIDs::WOOF_BOOK | ButtonIDs::FOOD_INVENTORY | ButtonIDs::TOY_INVENTORY;
  for (const auto& window : _windows) buttons |= window.first;
  return buttons;
}

bool HudFeatures::IsAlertDue(ButtonIDs button) const {
  const auto [first, last] = _alerts.equal_range(button);
  return std::any_of(first, last, [](const auto& alert) { return alert.second(); });
}

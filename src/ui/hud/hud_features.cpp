#include "ui/hud/hud_features.h"

void HudFeatures::AddWindow(ButtonIDs button, MakeWindow make) {
  _windows[button] = std::move(make);
  OnChanged();
}

void HudFeatures::AddAlert(ButtonIDs button, std::function<bool()> isDue) { _alerts.emplace(button, std::move(isDue)); }

ButtonIDs HudFeatures::Buttons() const {
  ButtonIDs buttons = ButtonIDs::None;
  for (const auto& window : _windows) buttons |= window.first;
  if (MakeDrawer) buttons |= ButtonIDs::FOOD_INVENTORY | ButtonIDs::TOY_INVENTORY;
  if (GetDogBook) buttons |= ButtonIDs::WOOF_BOOK;
  return buttons;
}

bool HudFeatures::IsAlertDue(ButtonIDs button) const {
  const auto [first, last] = _alerts.equal_range(button);
  return std::any_of(first, last, [](const auto& alert) { return alert.second(); });
}

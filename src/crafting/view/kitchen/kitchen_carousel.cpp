/*
 * Gives a carousel its kind and heading, and passes taps on its upgrade button on to whoever
 * listens.
 */
#include "crafting/view/kitchen/kitchen_carousel.h"

#include "ui/elements/localised_text.h"

void KitchenCarousel::Initialise(Container& container) {
  Carousel::Initialise(container);
  _upgradeButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnUpgradeRecipeRequested(); });
}

void KitchenCarousel::SetKind(const std::string& itemType) {
  Owner().Name = TypeID = itemType;
  // A kind called Bun is named by the text CHAIN_Bun.
  _title->FormatLabel({"KITCHEN_KIND", "CHAIN_" + itemType});
}

void KitchenCarousel::ShowUpgradeButton(bool state) {
  _upgradeButton->SetVisible(state);
  if (state) _upgradeText->SetKeyAndUpdate("KITCHEN_UPGRADE");
}

/*
 * Fills the inventory with cells made by a factory and passes on the chosen filter.
 */
#include "economy/view/inventory/inventory_view.h"

#include "content/texts/i_localisation_manager.h"

void InventoryView::Initialise(Container& container) {
  _inventoryItemViewFactory = &container.Get<InventoryItemView::FactorySized>();
  // Passes on the position, so the options must stand in the order of OnSortRequested's numbers.
  dropdown->Chosen.Add(*this, [this](int32_t index) { OnSortRequested(index); });
}

void InventoryView::OnStart() {
  std::vector<std::string> options = dropdown->Options();
  // Replaces each key with its text in place, which keeps the positions.
  for (std::string& option : options) option = GetContainer().Get<ILocalisationManager>().GetString(option);
  dropdown->SetOptions(std::move(options));
}

void InventoryView::DisplayInventoryItem(const InventoryItem& item) {
  _emptySign->SetActive(false);
  (*_inventoryItemViewFactory)(InventoryItemView::Size::Large, item, *_content);
}

void InventoryView::ResetView() {
  _content->DestroyChildren();
  _emptySign->SetActive(true);
}

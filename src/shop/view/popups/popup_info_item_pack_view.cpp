/*
 * Fills the popup in one pass: a small cell for each item, then the pack's picture and its two
 * texts, which arrive as keys.
 */
#include "shop/view/popups/popup_info_item_pack_view.h"

#include "ui/items/inventory_item_view.h"

void PopupInfoItemPackView::SetParams(const std::vector<InventoryItem>& items, SpriteRef displaySprite,
                                      const std::string& titleKey, const std::string& bodyKey) {
  const auto& createCell = GetContainer().Get<InventoryItemView::FactorySized>();
  // An empty list adds no cells, but the picture and texts are still set.
  for (const InventoryItem& item : items) createCell(InventoryItemView::Size::Small, item, *_spawnStubsIn);
  _packImage->SetPicture(std::move(displaySprite));
  _headerText->SetKeyAndUpdate(titleKey);
  _bodyText->SetKeyAndUpdate(bodyKey);
}

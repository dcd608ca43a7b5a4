/*
 * Draws the item through ShowItem, then writes the unlock text that UnlockManager finds for its
 * ID, with a fallback when it finds none.
 */
#include "shop/view/items/locked_regular_item_shop_view.h"

#include "quests/model/unlock_manager.h"

void LockedRegularItemShopView::SetElements(const InventoryItem& item) {
  ShowItem(item);
  _lockedText->SetText(GetContainer().Get<UnlockManager>().GetUnlockStringForID(item.ID).value_or(""));
}

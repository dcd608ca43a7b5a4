/*
 * Fills a confirmation's view of one item with its name, price, slot and amount, at the start and
 * again on an update.
 */
#include "shop/view/packs/simple_item_shop_view.h"

#include "shop/view/packs/optional_parts.h"

void SimpleItemShopView::UpdateDetails() {
  ShowTitle(_packTitle);
  ShowPrice();
  _itemView->SetItemInformation(Pack().RewardID, Pack().RewardType, {}, true);
  WritePart(_count, AmountText(Pack().RewardType, Pack().Count));
}

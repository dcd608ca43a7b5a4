#include "shop/view/window/regular_item_section.h"

#include "crafting/model/grocery_manager.h"
#include "shop/view/items/regular_item_shop_view.h"

Task RegularItemSection::Fill() {
  const GroceryManager::Items items = GetContainer().Get<GroceryManager>().GetUnlockedByType(_displayType);
  const RegularItemShopView::Factory& regular = GetContainer().Get<RegularItemShopView::Factory>();
  const RegularItemShopView::Factory& premium = GetContainer().Get<RegularItemShopView::PremiumFactory>();
  SetShown(!items.empty());
  for (const DogItem* item : items) {
    if (!Lists(*item)) continue;
    (item->InShopCostsHC ? premium : regular).Create(*_spawnIn, InventoryItem(item->ID, 1));
    co_await NextFrame();
    co_await NextFrame();
  }
  LoadingComplete = true;
}

bool RegularItemSection::Lists(const DogItem& item) const {
  return _includeCurrency == IncludeCurrency::All ||
         item.InShopCostsHC == (_includeCurrency == IncludeCurrency::OnlyHC);
}

/*
 * Lists the grocery's unlocked items of one type, making one at a time with a pause of two frames
 * after each. Room for all of them is reserved beforehand, with the same filter that later picks
 * them.
 */
#include "shop/view/window/regular_item_section.h"

#include <algorithm>

#include "crafting/model/grocery_manager.h"
#include "engine/scene/layout/grid_group.h"
#include "shop/view/items/regular_item_shop_view.h"

Task RegularItemSection::Fill() {
  const GroceryManager::Items items = GetContainer().Get<GroceryManager>().GetUnlockedByType(_displayType);
  const RegularItemShopView::Factory& regular = GetContainer().Get<RegularItemShopView::Factory>();
  const RegularItemShopView::Factory& premium = GetContainer().Get<RegularItemShopView::PremiumFactory>();
  SetShown(!items.empty());
  ReserveRoomFor(static_cast<int32_t>(std::ranges::count_if(items, [&](const auto* item) { return Lists(*item); })));
  for (const DogItem* item : items) {
    if (!Lists(*item)) continue;
    (item->InShopCostsHC ? premium : regular).Create(*_spawnIn, InventoryItem(item->ID, 1));
    co_await NextFrame();
    co_await NextFrame();
  }
  LoadingComplete = true;
}

// Whatever stands below it doesn't move while it fills.
void RegularItemSection::ReserveRoomFor(int32_t count) const {
  Layout::Update();  // how wide it is says how many stand side by side
  const GridGroup& grid = *_spawnIn->Get<GridGroup>();
  const Vector2 step = grid.CellSize + grid.Spacing;
  // One spacing is added to the width because n columns have only n - 1 gaps: a width of 320 with
  // cells of 100 and gaps of 10 gives 330 / 110 = 3.
  const int32_t columns = std::max(1, ToInt((_spawnIn->GetRect()->Size().x + grid.Spacing.x) / step.x));
  // Rounds up, so 7 items in 3 columns take 3 rows. The gap after the last row is taken off below.
  const int32_t rows = (count + columns - 1) / columns;
  _spawnIn->GetOrAdd<LayoutElement>().Least.y = static_cast<float>(rows) * step.y - grid.Spacing.y;
}

bool RegularItemSection::Lists(const DogItem& item) const {
  return _includeCurrency == IncludeCurrency::All ||
         item.InShopCostsHC == (_includeCurrency == IncludeCurrency::OnlyHC);
}

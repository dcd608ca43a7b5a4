/*
 * Makes a view for each saved free item as the section is created; until IsShownRound holds, the
 * count is 0 and the section is hidden, yet counts as loaded.
 */
#include "shop/view/window/free_item_section.h"

#include "app/state/game_server_data.h"
#include "shop/view/items/free_item_shop_view.h"

void FreeItemSection::OnCreate() {
  const auto& saved = GetContainer().Get<GameServerData>();
  const bool isOpen = saved.TutorialData.IsShownRound();
  const auto count = static_cast<int32_t>(isOpen ? saved.ShopData.FreeShopItemList.size() : 0);
  SetShown(count > 0);
  for (int32_t index = 0; index < count; ++index)
    GetContainer().Get<FreeItemShopView::Factory>().Create(*_spawnIn, index);
  LoadingComplete = true;
}

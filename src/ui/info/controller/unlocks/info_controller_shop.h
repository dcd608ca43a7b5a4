/*
 * Reuses the whole item unlock popup and changes just the scene and the object path; the ids go
 * straight to the base.
 */
#pragma once
#include "ui/info/controller/unlocks/info_controller_item_unlock.h"

// Lists what an unlock puts on sale.
class InfoController_Shop : public InfoController_ItemUnlock {
 public:
  InfoController_Shop(Container& container, std::vector<std::string> ids)
      : InfoController_ItemUnlock(container, std::move(ids), UIScene::PopupInfoUnlockShopItemsUI,
                                  "PopupInfoUnlockShopItemsView") {}
};

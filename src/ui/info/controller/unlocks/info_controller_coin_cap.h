#pragma once
#include <vector>

#include "ui/info/controller/unlocks/info_popup_controller.h"
#include "ui/info/view/interfaces/i_popup_info_unlock_views.h"

// Tells how many more coins the tin holds at the next level.
class InfoController_CoinCap : public InfoPopupController<IPopupInfoUnlockCoinCapView> {
 public:
  InfoController_CoinCap(Container& container, const std::vector<std::string>&)
      : InfoPopupController(container, UIScene::PopupInfoUnlockCoinCapUI, "PopupInfoUnlockCoinCapView") {}
};

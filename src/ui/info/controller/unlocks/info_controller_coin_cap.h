#pragma once
#include <vector>

#include "ui/info/view/interfaces/i_popup_info_unlock_views.h"
#include "ui/window_controller.h"

// Tells how many more coins the tin holds at the next level.
class InfoController_CoinCap : public WindowController<IPopupInfoUnlockCoinCapView> {
 public:
  InfoController_CoinCap(Container& container, const std::vector<std::string>&)
      : WindowController(container, UIScene::PopupInfoUnlockCoinCapUI, "PopupInfoUnlockCoinCapView") {}
};

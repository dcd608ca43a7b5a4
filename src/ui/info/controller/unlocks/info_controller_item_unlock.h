#pragma once
#include <vector>

#include "ui/info/controller/unlocks/info_popup_controller.h"
#include "ui/info/view/interfaces/i_popup_info_unlock_views.h"

// Lists the items that an unlock brings.
class InfoController_ItemUnlock : public InfoPopupController<IPopupInfoUnlockItemsView> {
 public:
  InfoController_ItemUnlock(Container& container, std::vector<std::string> ids)
      : InfoPopupController(container, UIScene::PopupInfoUnlockItemsUI, "PopupInfoUnlockItemsView"),
        _IDsToDisplay(std::move(ids)) {}

 private:
  void Fill(IPopupInfoUnlockItemsView& view) override { view.SetUpStubs(_IDsToDisplay); }

  std::vector<std::string> _IDsToDisplay;
};

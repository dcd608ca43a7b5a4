/*
 * Carries the IDs of the unlocked items from the constructor to the view, which gets them in Fill.
 */
#pragma once
#include <vector>

#include "ui/info/view/interfaces/i_popup_info_unlock_views.h"
#include "ui/window_controller.h"

// Lists the items that an unlock brings.
class InfoController_ItemUnlock : public WindowController<IPopupInfoUnlockItemsView> {
 public:
  // Another scene and path may be given to reuse the same filling, as long as the view there is an
  // IPopupInfoUnlockItemsView. The two belong together, so change both.
  InfoController_ItemUnlock(Container& container, std::vector<std::string> ids,
                            UIScene ui = UIScene::PopupInfoUnlockItemsUI,
                            std::string objectPath = "PopupInfoUnlockItemsView")
      : WindowController(container, ui, std::move(objectPath)), _IDsToDisplay(std::move(ids)) {}

 private:
  void Fill(IPopupInfoUnlockItemsView& view) override { view.SetUpStubs(_IDsToDisplay); }

  std::vector<std::string> _IDsToDisplay;
};

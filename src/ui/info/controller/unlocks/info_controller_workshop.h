#pragma once
#include <vector>

#include "crafting/model/workshop_recipe_manager.h"
#include "ui/info/controller/unlocks/info_popup_controller.h"
#include "ui/info/view/interfaces/i_popup_info_unlock_views.h"

// Lists what an unlock lets the workshop make.
class InfoController_Workshop : public InfoPopupController<IPopupInfoUnlockRecipesView> {
 public:
  InfoController_Workshop(Container& container, std::vector<std::string> ids)
      : InfoPopupController(container, UIScene::PopupInfoUnlockWorkshopItemsUI, "PopupInfoUnlockWorkshopItemsView"),
        _IDsToDisplay(std::move(ids)),
        _recipeManager(container.Get<WorkshopRecipeManager>()) {}

 private:
  void Fill(IPopupInfoUnlockRecipesView& view) override { view.SetUpStubs(_recipeManager.GetRecipe(_IDsToDisplay)); }

  std::vector<std::string> _IDsToDisplay;
  WorkshopRecipeManager& _recipeManager;
};

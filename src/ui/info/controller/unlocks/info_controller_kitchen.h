#pragma once
#include <vector>

#include "crafting/model/kitchen_recipe_manager.h"
#include "ui/info/controller/unlocks/info_popup_controller.h"
#include "ui/info/view/interfaces/i_popup_info_unlock_views.h"

// Lists what an unlock lets the kitchen make.
class InfoController_Kitchen : public InfoPopupController<IPopupInfoUnlockRecipesView> {
 public:
  InfoController_Kitchen(Container& container, std::vector<std::string> ids)
      : InfoPopupController(container, UIScene::PopupInfoUnlockKitchenItemsUI, "PopupInfoUnlockKitchenItemsView"),
        _IDsToDisplay(std::move(ids)),
        _recipeManager(container.Get<KitchenRecipeManager>()) {}

 private:
  void Fill(IPopupInfoUnlockRecipesView& view) override { view.SetUpStubs(_recipeManager.GetRecipe(_IDsToDisplay)); }

  std::vector<std::string> _IDsToDisplay;
  KitchenRecipeManager& _recipeManager;
};

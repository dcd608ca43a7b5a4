/*
 * Keeps a list of recipe ids until the popup's view is there; Fill then has the manager turn them
 * into recipes and passes these on to the view.
 */
#pragma once
#include <vector>

#include "crafting/model/kitchen_recipe_manager.h"
#include "ui/info/view/interfaces/i_popup_info_unlock_views.h"
#include "ui/window_controller.h"

// Lists what an unlock lets the kitchen make.
class InfoController_Kitchen : public WindowController<IPopupInfoUnlockRecipesView> {
 public:
  InfoController_Kitchen(Container& container, std::vector<std::string> ids)
      : WindowController(container, UIScene::PopupInfoUnlockKitchenItemsUI, "PopupInfoUnlockKitchenItemsView"),
        _IDsToDisplay(std::move(ids)),
        _recipeManager(container.Get<KitchenRecipeManager>()) {}

 private:
  void Fill(IPopupInfoUnlockRecipesView& view) override { view.SetUpStubs(_recipeManager.GetRecipe(_IDsToDisplay)); }

  // Held by value, because Fill runs after the constructor's argument is gone.
  std::vector<std::string> _IDsToDisplay;
  KitchenRecipeManager& _recipeManager;
};

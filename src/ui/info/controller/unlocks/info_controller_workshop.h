/*
 * Takes recipe ids when it is made and resolves them through the workshop's manager in Fill, so
 * the view gets recipes and doesn't have to look up ids.
 */
#pragma once
#include <vector>

#include "crafting/model/workshop_recipe_manager.h"
#include "ui/info/view/interfaces/i_popup_info_unlock_views.h"
#include "ui/window_controller.h"

// Lists what an unlock lets the workshop make.
class InfoController_Workshop : public WindowController<IPopupInfoUnlockRecipesView> {
 public:
  InfoController_Workshop(Container& container, std::vector<std::string> ids)
      : WindowController(container, UIScene::PopupInfoUnlockWorkshopItemsUI, "PopupInfoUnlockWorkshopItemsView"),
        _IDsToDisplay(std::move(ids)),
        _recipeManager(container.Get<WorkshopRecipeManager>()) {}

 private:
  void Fill(IPopupInfoUnlockRecipesView& view) override { view.SetUpStubs(_recipeManager.GetRecipe(_IDsToDisplay)); }

  // Moved in from the constructor and kept as a member, since Fill needs the ids later.
  std::vector<std::string> _IDsToDisplay;
  WorkshopRecipeManager& _recipeManager;
};

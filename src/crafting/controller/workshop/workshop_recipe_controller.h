#pragma once
#include <string>

#include "app/controllers/controller_base.h"
#include "crafting/controller/popup_gate.h"

class GameServerData;
class WorkshopRecipeManager;
struct IWorkshopRecipeView;
struct Recipe;

// The workshop's book: lists the plans for one kind of furniture, and sells them.
class WorkshopRecipeController : public ControllerBase {
 public:
  explicit WorkshopRecipeController(Container& container);

  Event<const Recipe&> OnMakeRecipeRequested;

  void RegisterView(IWorkshopRecipeView& recipeView);  // it stays to be seen while the window closes
  void CreateRecipeListItems(const std::string& sortType);
  void RefreshRecipe(const std::string& recipeID);
  void RefreshAllRecipes();

 private:
  void Buy(const Recipe& recipe);

  Container& _container;
  GameServerData& _gameServerData;
  WorkshopRecipeManager& _recipeManager;
  Handle<IWorkshopRecipeView> _recipeView;
  PopupGate _popupGate;
};

#pragma once
#include <string>
#include <vector>

#include "app/controllers/controller_base.h"
#include "crafting/controller/popup_gate.h"

class GameServerData;
class InteractionEventManager;
class KitchenRecipeManager;
class KitchenRecipeUpgradeController;
struct IKitchenRecipeView;
struct Recipe;

// The kitchen's recipe book: fills its page, sells kinds of treats and opens their upgrade.
class KitchenRecipeController : public ControllerBase {
 public:
  explicit KitchenRecipeController(Container& container);

  Event<const Recipe&> OnMakeRecipeRequested;
  Event<> OnRecipesUpgraded;

  void RegisterView(IKitchenRecipeView& recipeView);  // it stays to be seen while the window closes
  void Refresh(const std::string& recipeID);
  void ScrollTo(const std::string& chainID);

 private:
  using Recipes = std::vector<const Recipe*>;

  void FillBook();
  void Buy(const Recipe& recipe);
  void OpenUpgrade(const Recipes& recipes);
  void ShowUpgraded(const Recipes& recipes);

  Container& _container;
  GameServerData& _gameServerData;
  InteractionEventManager& _eventManager;
  KitchenRecipeManager& _recipeManager;
  Handle<IKitchenRecipeView> _recipeView;
  std::shared_ptr<KitchenRecipeUpgradeController> _recipeUpgradeController;
  PopupGate _popupGate;
};

#pragma once
#include <vector>

#include "app/controllers/controller_base.h"
#include "crafting/controller/popup_gate.h"

class ISceneLoader;
struct IKitchenRecipeUpgradeView;
struct Recipe;

// The popup that raises all chains of a kind of treat by one tier, for the price of the first one's next.
class KitchenRecipeUpgradeController : public ControllerBase {
 public:
  KitchenRecipeUpgradeController(Container& container, std::vector<const Recipe*> recipesToUpgrade);

  Event<const std::vector<const Recipe*>&> OnUpgradeCompleted;  // the recipes as they were

 private:
  void SetupViews() override;
  void CleanupViews() override;
  void OnViewLoaded(Handle<IKitchenRecipeUpgradeView> view);
  void Upgrade();

  Container& _container;
  ISceneLoader& _sceneLoader;
  const std::vector<const Recipe*> _recipesToUpgrade;
  Handle<IKitchenRecipeUpgradeView> _recipeUpgradeView;
  PopupGate _popupGate;
};

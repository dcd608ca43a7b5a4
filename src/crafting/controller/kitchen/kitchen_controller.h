#pragma once
#include <string>

#include "content/tables/property_dictionary.h"
#include "crafting/controller/station_controller.h"

class ISceneLoader;
class InventoryItem;
class InventoryManager;
class KitchenRecipeController;
class KitchenRecipeManager;
struct IKitchenView;
struct Recipe;

// The kitchen's window: a recipe is chosen, given a flavour and a colour and put into the oven, which can be hurried
// and made larger. What finishes meanwhile is collected at once. Tutorials steer it through the router:
//
//   if (const auto kitchen = router.GetKitchenControllerIfOpen<KitchenController>()) kitchen->EnableBakeButton(false);
class KitchenController : public StationController {
 public:
  explicit KitchenController(Container& container);

  // These do nothing until the window is there.
  void ScrollToRecipe(const std::string& chainID);
  void EnableBakeButton(bool isEnabled);
  void EnablePropertyButtons(bool flavourButton, bool colorButton);
  bool EnablePropertyGuidanceTarget(const std::string& itemID, bool isEnabled);  // false when the menu lacks it
  std::string GetSelectedFoodOutcomeID() const;                                  // "chain|flavour|colour"

 private:
  void SetupViews() override;
  void CleanupViews() override;
  void OnViewLoaded(Handle<IKitchenView> view);

  void ShowRecipeBook();
  void SelectRecipe(const Recipe& recipe);
  void ChooseProperty(std::string_view key, const std::string& itemID, const std::string& interactionID);
  void SelectProperty(std::string_view key, const std::string& itemID);
  void DisplayProperty(std::string_view key);
  std::string Selected(std::string_view key) const;
  void ShowKitchenCraftingRecipe();
  void RefreshRecipe();

  void Bake();
  InventoryItem MakeDish() const;
  void UseIngredients(const InventoryItem& dish);
  void ReportBake() const;

  void HandleOnItemFinished();
  void ShowQueue() override;
  void ShowQueueUpgradeCost() override;
  void ShowHurryPopup(DateTime end, Callback<DateTime> onVideo, Callback<> onInstant) override;
  void SetAmbience(bool isWorking) override;

  ISceneLoader& _sceneLoader;
  KitchenRecipeManager& _recipeManager;
  InventoryManager& _inventory;

  Handle<IKitchenView> _kitchenView;
  std::shared_ptr<KitchenRecipeController> _recipeController;
  Maybe<const Recipe> _recipe;
  PropertyDictionary _recipeElements;  // the chosen flavour and colour, owned or not
};

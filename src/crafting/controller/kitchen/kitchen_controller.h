#pragma once
#include <string>

#include "app/controllers/controller_base.h"
#include "content/tables/property_dictionary.h"
#include "crafting/controller/popup_gate.h"

class GameServerData;
class IPopupController;
class ISceneLoader;
class InteractionEventManager;
class InventoryItem;
class InventoryManager;
class KitchenRecipeController;
class KitchenRecipeManager;
struct IAudioInterface;
struct IKitchenView;
struct Recipe;

// The kitchen's window: a recipe is chosen, given a flavour and a colour and put into the oven, which can be hurried
// and made larger. What finishes meanwhile is collected at once. Tutorials steer it through the router:
//
//   if (const auto kitchen = router.GetKitchenControllerIfOpen<KitchenController>()) kitchen->EnableBakeButton(false);
class KitchenController : public ControllerBase {
 public:
  explicit KitchenController(Container& container);

  Event<> OnLoadingComplete;

  // These do nothing until the window is there.
  void EnableBakeButton(bool isEnabled);
  void EnablePropertyButtons(bool flavourButton, bool colorButton);
  bool EnablePropertyGuidanceTarget(const std::string& itemID, bool isEnabled);  // false when the menu lacks it
  std::string GetSelectedFoodOutcomeID() const;                                  // "chain|flavour|colour"

 private:
  void SetupController() override;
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

  void CreateOvenItems();
  void HandleOnItemFinished();
  void OfferHurry();
  void Hurry();
  void HurryByVideo();
  void BeginHurry();
  void SetOvenAmbience(bool isOn);

  void OfferQueueUpgrade();
  void UpgradeQueue(int32_t price);
  void OfferGems();
  void ShowQueueUpgradeCost();

  void ShowNotice(std::string title, std::string message);
  void Report(std::string_view interactionID) const;

  Container& _container;
  ISceneLoader& _sceneLoader;
  GameServerData& _gameServerData;
  IPopupController& _popupController;
  InteractionEventManager& _eventManager;
  IAudioInterface& _audioInterface;
  KitchenRecipeManager& _recipeManager;
  InventoryManager& _inventory;

  Handle<IKitchenView> _kitchenView;
  std::shared_ptr<KitchenRecipeController> _recipeController;
  Maybe<const Recipe> _recipe;
  PropertyDictionary _recipeElements;  // the chosen flavour and colour, owned or not
  PopupGate _popupGate;
};

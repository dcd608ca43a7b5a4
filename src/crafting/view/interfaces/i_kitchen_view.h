#pragma once
#include <string>

#include "crafting/view/interfaces/i_kitchen_recipe_view.h"
#include "tutorial/view/interfaces/i_guidance_text_ui_view.h"

class InventoryItem;
struct IButtonView;

// The kitchen's window: the recipe book, the panel on which a dish gets its flavour and colour, the oven and its queue.
struct IKitchenView : virtual IView, virtual ICloseRequester, virtual IGuidanceRequester {
  // The book
  Event<> OnShowRecipesRequested;                          // when it starts, and from its button
  Event<> OnShowBuyRequested;                              // nothing in this layout asks for it
  virtual IKitchenRecipeView& GetKitchenRecipeView() = 0;  // an empty page, in place of the last
  virtual IButtonView& GetRecipesButtonView() const = 0;
  virtual Handle<IGuidableObject> GetBakeRecipeView(const std::string& recipeID) const = 0;

  // The crafting panel
  Event<> OnBakeRecipeRequested, OnFlavourListRequested, OnColorListRequested;
  Event<const std::string&> OnFlavourRequested, OnColorRequested;
  virtual void ShowCrafting(const Recipe& recipe, const std::string& flavor, const std::string& color) = 0;
  virtual void DisplayFlavour(const std::string& flavorID) = 0;
  virtual void DisplayColor(const std::string& colorID) = 0;
  virtual void CloseFlavourMenus() = 0;
  virtual void ResetSelections() = 0;
  virtual void EnableBakeButton(bool isEnabled) = 0;
  virtual void EnablePropertyButtons(bool flavourButton, bool colorButton) = 0;
  virtual bool EnablePropertyGuidanceTarget(const std::string& itemID, bool isEnabled) = 0;  // in the last menu

  // The oven. Its entries have their recipes' IDs.
  Event<> OnUpgradeOvenQueueSize, OnOvenItemFinishedRequested, OnOvenItemHurryRequested, OnOvenShowQueue;
  Event<> OnCollectItemsRequested;  // nothing in this layout asks for it
  Event<bool> OnOvenOn;
  virtual void ResetOvenStubs() = 0;
  virtual void SetUpOvenStub(const InventoryItem& recipeItem, const Recipe& data) = 0;
  virtual void SetUpQueueStub(const InventoryItem& recipeItem, Maybe<const Recipe> data) = 0;  // none: an empty place
  virtual void ShowOvenQueue() = 0;
  virtual void UpdateUpgradeQueueCost(const std::string& cost) = 0;
};

#pragma once
#include <string>

#include "crafting/view/interfaces/i_workshop_recipe_view.h"
#include "tutorial/view/interfaces/i_guidance_text_ui_view.h"

class InventoryItem;

// The workshop's window: the book of plans with its tabs, the crafting panel, the bench and its queue.
struct IWorkshopView : virtual IView, virtual ICloseRequester, virtual IGuidanceRequester {
  static constexpr const char* FirstType = "Sofa";  // of furniture; the window opens on its tab

  Event<> OnToyDeskRequested;

  // The book
  Event<> OnShowRecipesRequested;  // when it starts
  Event<const std::string&> OnSortTypeRequested;
  virtual IWorkshopRecipeView& GetWorkshopRecipeView() = 0;  // a new page
  virtual void RegisterTabClickEvent() = 0;
  virtual void SetNotification(const std::string& type, bool active) = 0;  // the badge on a tab

  // The crafting panel
  Event<> OnCraftRecipeRequested;
  virtual void ShowCrafting(const Recipe& recipe) = 0;

  // The bench. Its entries have their recipes' IDs.
  Event<> OnUpgradeWorkshopQueueSize, OnOvenItemFinishedRequested, OnOvenItemHurryRequested, OnBenchShowQueue;
  Event<bool> OnWorkshopOn;
  virtual void ResetWorkshopStubs() = 0;  // leaves an empty bench and no queue
  virtual void CreateCraftingStub() = 0;
  virtual void SetUpCraftingStub(const InventoryItem& recipeItem, const Recipe& recipe) = 0;
  virtual void SetUpQueueStub(const InventoryItem& recipeItem, Maybe<const Recipe> recipe) = 0;  // none: an empty place
  virtual void ShowBenchQueue() = 0;
  virtual void UpdateUpgradeQueueCost(const std::string& cost) = 0;
};

/*
 * Declares the window as a StationView that also answers to IWorkshopView. The small interface
 * calls are turned inline into inherited ones: SetUpQueueStub adds to the queue, ShowBenchQueue
 * plays it and UpdateUpgradeQueueCost shows the cost. Control also runs the other way, for Machine
 * and DrawFinished are private overrides that are reached through the base.
 */
#pragma once
#include "crafting/view/interfaces/i_workshop_view.h"
#include "crafting/view/parts/station_view.h"

class Image;
class Label;
class LocalisedText;
class TabView;
class WorkshopCraftingView;

// The workshop's window.
class WorkshopView : public StationView, public virtual IWorkshopView {
 public:
  // Shows nothing by itself: it raises OnShowRecipesRequested, and what follows is up to whoever
  // handles that.
  void ShowRecipes() { OnShowRecipesRequested(); }
  IWorkshopRecipeView& GetWorkshopRecipeView() override;
  Handle<IButtonView> GetWorkshopRecipesButtonView() const { return _recipeButton; }
  void RegisterTabClickEvent() override;
  void SetNotification(const std::string& type, bool active) override;
  // A reference to the member, so what the caller holds changes with the type and ends with the
  // view.
  const std::string& GetCurrentType() const { return _crtType; }

  void ShowCrafting(const Recipe& recipe) override;

  void ResetWorkshopStubs() override;
  void CreateCraftingStub() override;
  void SetUpCraftingStub(const InventoryItem& recipeItem, const Recipe& recipe) override;
  void SetUpQueueStub(const InventoryItem& recipeItem, Maybe<const Recipe> recipe) override {
    AddToQueue(recipeItem, recipe);
  }
  void ShowBenchQueue() override { PlayQueue(); }
  void UpdateUpgradeQueueCost(const std::string& cost) override { ShowUpgradeCost(cost); }

  void OnCreate() override;
  void OnStart() override;
  void OnLateUpdate() override;

 private:
  RecipeManager& Machine() const override;
  int32_t DrawFinished(ItemSlot& slot, const InventoryItem& item) const override;

  Handle<IButtonView> _craftButton, _recipeButton;
  Handle<Label> _craftButtonText;
  Handle<LocalisedText> _recipeName;
  Handle<ItemSlot> _recipeImage;
  Handle<Image> _recipeImageBorder;
  Handle<Object> _selectRecipe, _craftingPanel;
  Handle<TabView> _tabPanel;

  Handle<Object> _toyDeskButton;
  Handle<WorkshopCraftingView> _craftingStub;
  // Starts at FirstType, so GetCurrentType has an answer before a tab is clicked.
  std::string _crtType = FirstType;
  DESCRIBE_MORE(StationView, _craftButton, _recipeButton, _craftButtonText, _recipeName, _recipeImage,
                _recipeImageBorder, _selectRecipe, _craftingPanel, _tabPanel)
};

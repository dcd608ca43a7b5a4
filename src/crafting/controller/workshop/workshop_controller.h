#pragma once
#include "crafting/controller/station_controller.h"

class WorkshopRecipeController;
class WorkshopRecipeManager;
struct IWorkshopView;
struct Recipe;

// The workshop's window: a plan is chosen in the book and put on the bench, for materials and coins. What finishes
// meanwhile is collected at once.
class WorkshopController : public StationController {
 public:
  explicit WorkshopController(Container& container);

 private:
  void SetupViews() override;
  void CleanupViews() override;
  void OnViewLoaded(Handle<IWorkshopView> view);
  void GoToToyDesk();

  void ShowRecipeBook();
  void ShowType(const std::string& type);
  void MarkAsSeen(const std::string& type);
  void SelectRecipe(const Recipe& recipe);
  void RefreshRecipes();

  void Craft();
  void OfferMaterials();
  void OfferCoins();
  void HandleOnItemFinished();

  void ShowQueue() override;
  void ShowQueueUpgradeCost() override;
  void ShowHurryPopup(DateTime end, Callback<DateTime> onVideo, Callback<> onInstant) override;
  void SetAmbience(bool isWorking) override;

  WorkshopRecipeManager& _recipeManager;
  Handle<IWorkshopView> _workshopView;
  std::shared_ptr<WorkshopRecipeController> _recipeController;
  Maybe<const Recipe> _recipe;  // on the crafting panel
};

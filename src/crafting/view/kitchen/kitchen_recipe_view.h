/*
 * The page makes carousels from the lists of recipes it is given, and answers later calls by
 * recipe ID, kind or chain from the two lists of handles it keeps. What the player asks for leaves
 * through the events of IKitchenRecipeView.
 */
#pragma once
#include "crafting/view/interfaces/i_kitchen_recipe_view.h"
#include "ui/widgets/stub_factory.h"

class KitchenCarousel;
class KitchenRecipeManager;
class RecipeData;
struct IRecipeStub;

// The page of the recipe book, on which the carousels lie one below the other.
class KitchenRecipeView : public Component, public virtual IKitchenRecipeView {
 public:
  using Factory = StubFactory<KitchenRecipeView>;

  void ResetStubs() override;
  void SetupRecipeCarousel(const std::vector<const Recipe*>& recipeList) override;
  // carouselID is a kind, as in KitchenCarousel::TypeID.
  void SetUpgradeButton(const std::string& carouselID, bool active) override;
  void Refresh(const std::string& recipeID) override;
  void RefreshAllStubs() override;
  void ResetStub(const std::string& currentStubID, const Recipe& newStubRecipe) override;
  void ScrollTo(const std::string& chainID) override;
  void OnMakeRecipe() override;
  Handle<IGuidableObject> GetBakeRecipeView(const std::string& recipeID) const override;
  void DestroySelf() override { Owner().Destroy(); }

  void Initialise(Container& container) override;

 private:
  KitchenCarousel& CreateCarousel(const Recipe& first);
  void AddCard(KitchenCarousel& carousel, const Recipe& recipe);
  void HandleOnMakeRecipeRequested(const Recipe& recipe);

  Template _carouselPrefab;
  Handle<Object> _content;
  // This and the recipe data are set by Initialise and used unchecked after it.
  Maybe<KitchenRecipeManager> _recipeManager;
  Maybe<const RecipeData> _recipeData;
  // Cards of unlocked recipes, from all carousels; locked cards are left out, so Refresh and
  // ResetStub pass them by.
  std::vector<Handle<IRecipeStub>> _availableRecipeStubs;
  std::vector<Handle<KitchenCarousel>> carousels;
  DESCRIBE(_carouselPrefab)
};

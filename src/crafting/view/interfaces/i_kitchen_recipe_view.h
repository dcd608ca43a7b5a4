#pragma once
#include <string>
#include <vector>

#include "tutorial/model/i_guidable_object.h"
#include "ui/i_view.h"

struct Recipe;

// The page of the recipe book: a carousel of cards for each kind of treat.
struct IKitchenRecipeView : virtual IView {
  Event<const Recipe&> OnMakeRecipeRequested, OnBuyRecipeRequested;
  Event<const std::vector<const Recipe*>&> OnUpgradeRecipeRequested;  // the current recipes of one kind

  virtual void ResetStubs() = 0;
  virtual void SetupRecipeCarousel(const std::vector<const Recipe*>& recipeList) = 0;
  virtual void SetUpgradeButton(const std::string& carouselID, bool active) = 0;  // by the kind's ItemType

  virtual void Refresh(const std::string& recipeID) = 0;
  virtual void RefreshAllStubs() = 0;
  virtual void ResetStub(const std::string& currentStubID, const Recipe& newStubRecipe) = 0;
  virtual void ScrollTo(const std::string& chainID) = 0;  // to the kind that has it
  virtual void OnMakeRecipe() = 0;                        // its sound
  virtual Handle<IGuidableObject> GetBakeRecipeView(const std::string& recipeID) const = 0;
};

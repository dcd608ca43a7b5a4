#pragma once
#include <cstdint>
#include <string>

#include "ui/i_view.h"

struct Recipe;

// The page of the workshop's book: the plans for one kind of furniture. Its cards appear over a few frames.
struct IWorkshopRecipeView : virtual IView {
  Event<const Recipe&> OnMakeRecipeRequested, OnBuyRecipeRequested;
  Event<int32_t> OnNextPageRequested;  // a page that scrolls never asks

  virtual void SetUpRecipeStub(const Recipe& recipe) = 0;
  virtual void SetUpLockedStub(const Recipe& recipe) = 0;  // below all others
  virtual void ResetStubs() = 0;
  virtual void Refresh(const std::string& recipeID) = 0;
  virtual void RefreshAllStubs() = 0;
  virtual void OnMakeRecipe() {}
};

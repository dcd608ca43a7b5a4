#pragma once
#include <vector>

#include "ui/i_view.h"

struct Recipe;

// The popup that shows what the next tier of a kind of treat brings, and its price.
struct IKitchenRecipeUpgradeView : virtual IView, virtual ICloseRequester {
  Event<> OnUpgradeRecipeRequested;

  virtual void SetUp(const std::vector<const Recipe*>& recipeList) = 0;  // the first one's chain has a next tier
};

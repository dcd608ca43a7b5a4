#pragma once
#include "engine/scene/files/references.h"

// The templates from which the workshop's views make their parts.
class ViewInstaller_WorkshopUI : public Installer {
 public:
  void Install(Container& container) override;

 private:
  Template blueprintViewPrefab, workshopItemView, recipeIngredientStub, ovenQueueStub, workshopCraftingView,
      lockedRecipeStub;
  DESCRIBE(blueprintViewPrefab, workshopItemView, recipeIngredientStub, ovenQueueStub, workshopCraftingView,
           lockedRecipeStub)
};

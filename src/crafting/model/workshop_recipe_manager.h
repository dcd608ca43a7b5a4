#pragma once
#include "crafting/model/recipe_manager.h"

// The workbench, on which furniture is made. Its recipes are owned one by one, and a new one marks its kind in
// RecipeData::NewWorkshopRecipeTypeList.
//
//   for (const Recipe* sofa : _workshop.GetRecipesByItemType("Sofa")) AddCard(*sofa);
class WorkshopRecipeManager : public RecipeManager {
 public:
  explicit WorkshopRecipeManager(Container& container);
  void Dispose() override;

  std::vector<const Recipe*> GetRecipesByItemType(std::string_view itemType) const;
  std::vector<const Recipe*> GetUnlockedButUnownedGachaRecipes() const;  // the plans that boxes may still hold

 private:
  void ListenToUnlocks() override;
  void HandleOnItemUnlocked(const std::string& id) override;
  void Own(const Recipe& recipe) override;
};

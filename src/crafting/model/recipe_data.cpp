/*
 * Holds the saved state of both crafting stations and answers whether a recipe is bought or
 * unlocked. Purchases are kept with a number, unlocks in two lists that UnlockManager supplements.
 * Changes go through methods that ignore repeats, so listeners hear of a recipe once.
 * RegisterManagers has to run before unlock strings are asked for.
 */
#include "crafting/model/recipe_data.h"

#include <algorithm>

#include "engine/core/log/log.h"
#include "quests/model/unlock_manager.h"

namespace {

bool Contains(const std::vector<std::string>& list, std::string_view id) {
  return std::ranges::find(list, id) != list.end();
}

bool AddNew(std::vector<std::string>& list, const std::string& id) {
  if (Contains(list, id)) return false;
  list.push_back(id);
  return true;
}

}  // namespace

void RecipeData::PurchaseRecipe(std::string_view recipeID) {
  // Adding it again would put an upgraded chain back to 0.
  if (IsRecipePurchased(recipeID)) return;
  PurchasedRecipes.AddKeyValue(recipeID, 0);
  OnRecipePurchased(std::string(recipeID));
}

void RecipeData::UnlockRecipe(const std::string& recipeID, std::string_view recipeType) {
  // A repeated unlock ends here, before an event is raised.
  if (!AddNew(UnlockedRecipes, recipeID)) return;
  if (recipeType == "Kitchen")
    OnKitchenRecipeUnlocked(recipeID);
  else if (recipeType == "Workshop")
    OnWorkshopRecipeUnlocked(recipeID);
  else
    Log::Warning("Recipe unlocked without type : " + recipeID);
}

// Raises no event, and its list is not among the fields in DESCRIBE.
void RecipeData::UnlockTempRecipe(const std::string& recipeID) { AddNew(TempUnlockedRecipes, recipeID); }

bool RecipeData::IsRecipeUnlocked(std::string_view recipeID) const {
  // Until RegisterManagers has run, the two lists alone decide.
  return Contains(UnlockedRecipes, recipeID) || Contains(TempUnlockedRecipes, recipeID) ||
         (_unlockManager && _unlockManager->IsUnlocked(recipeID, false));
}

std::optional<std::string> RecipeData::GetRecipeUnlockString(std::string_view recipeID) const {
  return _unlockManager->GetUnlockStringForID(recipeID);
}

void RecipeData::RegisterManagers(Container& scene) { _unlockManager = &scene.Get<UnlockManager>(); }

// Empties the data without raising events; listeners and the link to UnlockManager stay.
void RecipeData::Clear() {
  OvenQueueSize = 0;
  OvenQueueItems.clear();
  CompletedKitchenInvItems.clear();
  PurchasedRecipes.Clear();
  OvenStartTime = SerializableDateTime();
  GachaUnlockedBlueprints.clear();
  WorkshopQueueSize = 0;
  WorkshopQueueInvItems.clear();
  CompletedWorkshopItems.clear();
  UnlockedRecipes.clear();
  TempUnlockedRecipes.clear();
  WorkshopStartTime = SerializableDateTime();
  NewWorkshopRecipeTypeList.clear();
}

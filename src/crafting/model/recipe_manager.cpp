#include "crafting/model/recipe_manager.h"

#include <algorithm>

#include "app/time/time_manager.h"
#include "content/tables/database_manager.h"
#include "engine/core/errors.h"
#include "utility/collections/list_extensions.h"

RecipeManager::RecipeManager(Container& container, Station station)
    : _databaseManager(container.Get<DatabaseManager>()),
      _timeManager(container.Get<TimeManager>()),
      _station(std::move(station)) {}

void RecipeManager::PerformSetup(Callback<> onComplete) {
  _databaseManager.Recipes.GetItemsWhereAsync(
      [type = _station.RecipeType](const Recipe& recipe) { return recipe.RecipeType == type; },
      {*this, [this, onComplete](const auto& recipes) {
         _recipes = recipes;
         _setupComplete = true;
         onComplete();
       }});
}

const std::vector<const Recipe*>& RecipeManager::Recipes() const {
  if (!_setupComplete) throw InvalidOperationError("Tried to access recipes before setup is complete");
  return _recipes;
}

Maybe<const Recipe> RecipeManager::GetRecipe(std::string_view recipeID) const {
  return FindRecipe(&Recipe::ID, recipeID);
}

std::vector<const Recipe*> RecipeManager::GetRecipe(const std::vector<std::string>& recipeIDs) const {
  std::vector<const Recipe*> recipes;
  for (const std::string& id : recipeIDs)
    if (const auto recipe = GetRecipe(id)) recipes.push_back(recipe.Get());
  return recipes;
}

Maybe<const Recipe> RecipeManager::GetRecipeByItem(std::string_view itemID) const {
  return FindRecipe(&Recipe::Outcome, itemID);
}

Maybe<const Recipe> RecipeManager::FindRecipe(std::string Recipe::* column, std::string_view value) const {
  const auto found = std::ranges::find(Recipes(), value, column);
  return found == _recipes.end() ? nullptr : *found;
}

// The next one begins when this one was due, however late that is noticed. Listeners may come back in here.
void RecipeManager::CheckCompletedItems(DateTime time) {
  while (!IsQueueEmpty()) {
    const auto recipe = GetRecipe(_station.Queue.front().ID);
    if (!recipe) return;
    const DateTime due = _station.StartTime.DateTime().AddSeconds(recipe->Timer);
    if (due >= time) return;
    _station.StartTime = due;
    _station.CompletedItems.push_back(ListExtensions::Pop(_station.Queue, 0).WithID(recipe->Outcome));
    OnItemFinished();
  }
}

std::vector<InventoryItem> RecipeManager::GetCompletedItems(bool collectNow) {
  CheckCompletedItems(_timeManager.GetTime());
  if (!collectNow) return _station.CompletedItems;
  std::vector<InventoryItem> collected = std::exchange(_station.CompletedItems, {});
  OnItemCollected();
  return collected;
}

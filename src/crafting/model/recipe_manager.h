#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "content/rows/items/recipe.h"
#include "economy/model/inventory_item.h"
#include "engine/core/container.h"
#include "engine/core/event.h"
#include "utility/serializable/serializable_date_time.h"

class DatabaseManager;
class TimeManager;

// What the oven and the workbench share: their recipes, a queue that is worked off from one start time, and what is
// done and waits to be collected. It changes the saved game in place and queues no save.
class RecipeManager : public Tracked {
 public:
  void PerformSetup(Callback<> onComplete = {});
  bool SetupComplete() const { return _setupComplete; }

  Event<> OnItemAdded, OnItemFinished, OnItemCollected;

  // What buffs add; not saved. Prices, times and ingredients are divided by 1 + theirs, and the last is added.
  float UnlockCostReductionBuff = 0, CraftSpeedIncreaseBuff = 0, CraftingIngredientReductionBuff = 0;
  int32_t CraftingQuantityIncreaseBuff = 0;

  // Before the set-up these throw an InvalidOperationError.
  const std::vector<const Recipe*>& Recipes() const;
  Maybe<const Recipe> GetRecipe(std::string_view recipeID) const;
  std::vector<const Recipe*> GetRecipe(const std::vector<std::string>& recipeIDs) const;  // those that it has
  Maybe<const Recipe> GetRecipeByItem(std::string_view itemID) const;

  bool IsQueueEmpty() const { return _station.Queue.empty(); }
  bool AnyItemsAwaitingCollection() const { return !_station.CompletedItems.empty(); }
  void CheckCompletedItems(DateTime time);                        // finishes what was due before then
  std::vector<InventoryItem> GetCompletedItems(bool collectNow);  // the caller pays them

 protected:
  struct Station {
    std::string RecipeType;
    SerializableDateTime& StartTime;    // of the first in the queue
    std::vector<InventoryItem>& Queue;  // by their recipes' IDs
    std::vector<InventoryItem>& CompletedItems;
  };
  RecipeManager(Container& container, Station station);

 private:
  Maybe<const Recipe> FindRecipe(std::string Recipe::* column, std::string_view value) const;

  DatabaseManager& _databaseManager;
  TimeManager& _timeManager;
  const Station _station;
  std::vector<const Recipe*> _recipes;
  bool _setupComplete = false;
};

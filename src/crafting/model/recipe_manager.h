#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "content/rows/items/recipe.h"
#include "economy/model/inventory_item.h"
#include "economy/model/rewards/i_reward_handler.h"
#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "utility/serializable/serializable_date_time.h"

class ConstantsManager;
class DatabaseManager;
class GameServerData;
class IRewardManager;
class TickManager;
class TimeManager;
class UnlockManager;
struct RewardDisplayBus;

// What the oven and the workbench share: their recipes, a queue that is worked off from one start time, and what is
// done and waits to be collected. It changes the saved game in place and queues no save.
//
//   if (_oven.HasMaterials(recipe) && _oven.AddQueuedItem({recipe.ID, 2})) _oven.RemoveMaterials(recipe);
//   for (const InventoryItem& dish : _oven.GetCompletedItems(true)) Give(dish);
class RecipeManager : public Tracked, public IDisposable, public IRewardHandler {
 public:
  void PerformSetup(Callback<> onComplete = {});  // once the game is loaded, and before missed time is replayed
  bool SetupComplete() const { return _setupComplete; }
  void Dispose() override;

  Event<> OnItemAdded, OnItemFinished, OnItemCollected;  // listeners may come back in here

  // What buffs add; not saved. Prices, times and ingredients are divided by 1 + theirs, and the last is added.
  float UnlockCostReductionBuff = 0, CraftSpeedIncreaseBuff = 0, CraftingIngredientReductionBuff = 0;
  int32_t CraftingQuantityIncreaseBuff = 0;
  bool IsSkipFree = false;  // while a tutorial shows how to hurry

  // Before the set-up these throw an InvalidOperationError.
  const std::vector<const Recipe*>& Recipes() const;
  std::vector<const Recipe*> GetAllRecipes() const { return Recipes(); }
  Maybe<const Recipe> GetRecipe(std::string_view recipeID) const;
  std::vector<const Recipe*> GetRecipe(const std::vector<std::string>& recipeIDs) const;  // those that it has
  Maybe<const Recipe> GetRecipeByItem(std::string_view itemID) const;

  // A recipe's numbers with the buffs as they are now.
  int32_t GetUnlockPrice(const Recipe& recipe) const;
  TimeSpan GetCraftTime(const Recipe& recipe) const;  // in whole milliseconds
  int32_t GetNeededCount(const RecipeIngredient& ingredient) const;
  bool CanBuy(const Recipe& recipe) const;  // with the full price, whatever a buff takes off it
  void Buy(const Recipe& recipe, const RewardDisplayParams& display);
  bool HasMaterials(const Recipe& recipe) const;
  void RemoveMaterials(const Recipe& recipe);  // unchecked

  // The queue. An entry has its recipe's ID; what comes out has that of the recipe's outcome.
  bool AddQueuedItem(const InventoryItem& item);  // false when it is full
  bool IsQueueEmpty() const { return _station.Queue.empty(); }
  std::vector<const Recipe*> GetQueueRecipes();  // finishes what is due first
  std::vector<InventoryItem> GetQueueRecipeItems() const { return _station.Queue; }
  std::vector<InventoryItem> GetQueueOutcomeItems() const;
  InventoryItem GetCurrentOutcomeItem() const;  // empty with the queue
  DateTime GetItemFinishedTime(int32_t index) const;
  DateTime GetQueueFinishedTime() const;  // now, when it is empty

  // Its places, the one being worked on included.
  int32_t GetQueueSize() const { return _station.QueueSize; }
  bool IsBelowStartSize() const;  // until its window is first opened
  bool IsAtMaxSize() const;
  int32_t GetQueueUpgradeCost() const;  // hard currency; the caller takes it
  bool UpgradeQueueSize();              // false at the most

  // Finishing. Both hurries do nothing on an empty queue.
  void CheckCompletedItems(DateTime time);  // what was due before then
  void HurryQueueItem();
  void HurryQueueItemAdWatched();
  bool AnyItemsAwaitingCollection() const { return !_station.CompletedItems.empty(); }
  std::vector<InventoryItem> GetCompletedItems(bool collectNow);  // the caller pays them
  bool IsInUse() const { return !IsQueueEmpty() || AnyItemsAwaitingCollection(); }

  // Takes the rewards that name one of its recipes; none before the set-up.
  bool TryHandleReward(const RewardBundleItem& rewardItem,
                       const std::optional<RewardDisplayParams>& rewardDisplayParams,
                       const Callback<>& onRewardedCallback) override;

 protected:
  // Its part of the saved game.
  struct Station {
    std::string RecipeType;
    SerializableDateTime& StartTime;  // of the first in the queue
    std::vector<InventoryItem>& Queue;
    std::vector<InventoryItem>& CompletedItems;
    int32_t& QueueSize;
  };
  RecipeManager(Container& container, Station station);

  virtual void ListenToUnlocks();
  virtual void HandleOnItemUnlocked(const std::string& id) = 0;  // of a recipe or of anything else
  virtual void Own(const Recipe& recipe) = 0;

  GameServerData& _gameServerData;
  UnlockManager& _unlockManager;

 private:
  void RemoveBadSaveData();
  void FinishWhatIsDue();
  void HandleOnTick();
  void HandleTimeChunkTick(DateTime startTime, DateTime endTime);
  Maybe<const Recipe> FindRecipe(std::string Recipe::* column, std::string_view value) const;
  Maybe<const Recipe> HeadRecipe() const;
  InventoryItem OutcomeOf(const InventoryItem& entry) const;
  void CompleteQueueItem(DateTime time);
  void FinishHead(int32_t extraQuantity);

  DatabaseManager& _databaseManager;
  TimeManager& _timeManager;
  ConstantsManager& _constantsManager;
  TickManager& _tickManager;
  IRewardManager& _rewardManager;
  RewardDisplayBus& _rewardDisplayBus;
  const Station _station;
  std::vector<const Recipe*> _recipes;
  bool _setupComplete = false;
  bool _itemHurriedByAd = false;
};

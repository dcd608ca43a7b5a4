#pragma once
#include <deque>
#include <functional>
#include <ranges>
#include <string>
#include <string_view>
#include <vector>

#include "content/rows/items/dog_item.h"
#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "engine/core/run/task.h"

class DatabaseManager;
class UnlockManager;

// The catalogue of treats, toys, ingredients and materials, and which of them the player can have by now.
//
//   if (const auto item = _dogItemManager.GetItem(id)) Show(*item);
//   for (const DogItem* toy : _dogItemManager.GetUnlockedItemsOfType(DogItemTypes::Toy)) ...
class DogItemManager : public Tracked {
 public:
  using Items = std::vector<const DogItem*>;  // never null
  using Filter = std::function<bool(const DogItem&)>;
  // Asks for the unlocks when it is walked, not when it is taken.
  using Selection = std::ranges::filter_view<std::ranges::ref_view<const Items>, std::function<bool(const DogItem*)>>;

  explicit DogItemManager(Container& container);

  void Setup(Callback<> onComplete);
  bool SyncCallsReady() const { return _setupComplete; }

  bool IsItemAvailable(std::string_view id) const;
  bool IsItemShopUnlocked(std::string_view id) const;
  bool IsItemGachaUnlocked(std::string_view id) const;

  // At once; these throw before the set-up is complete.
  const Items& GetAllItems() const;
  Maybe<const DogItem> GetItem(std::string_view id) const;
  Selection GetItemsOfType(DogItemTypes type) const;
  Selection GetUnlockedItemsOfType(DogItemTypes type) const;
  Selection GetUnlockedShopItemsOfType(DogItemTypes type) const;
  Selection GetUnlockedGachaItemsOfType(DogItemTypes type) const;
  Selection GetUnlockedShopItems() const;
  Selection GetUnlockedGachaItems() const;

  // From the table, at any time.
  void GetItemAsync(std::string rewardID, Callback<Maybe<const DogItem>> itemCallback);
  void GetAllItemsAsync(Callback<const Items&> onLoadedAction);
  void GetItemsWhereAsync(Filter whereClause, Callback<const Items&> onLoadedAction);
  void GetItemsOfTypeAsync(DogItemTypes type, Callback<const Items&> onLoadedAction);
  void GetUnlockedItemsOfTypeAsync(DogItemTypes type, Callback<const Items&> onLoadedAction);  // those on sale
  void GetShopUnlockedItemsAsync(Callback<const Items&> onLoadedAction);
  void GetAvailableItemsAsync(Callback<const Items&> onLoadedAction);
  Task GetAllItemsCoroutine(Callback<const Items&> onLoadedAction);

  // What the drawer shows first, such as the treats of an event. Not saved.
  void AddPriorityDogItemID(std::string dogItemID);
  const std::vector<std::string>& GetPriorityDogItemIDs() const { return _priorityDogItemIDs; }

  void AddDebugItem(DogItem dogItem);
  void Reset() {}  // nothing here belongs to a saved game

 private:
  Selection Where(std::function<bool(const DogItem*)> filter) const;

  DatabaseManager& _databaseManager;
  UnlockManager& _unlockManager;
  bool _setupComplete = false;
  Items _allItems;
  std::deque<DogItem> _debugItems;
  std::vector<std::string> _priorityDogItemIDs;
};

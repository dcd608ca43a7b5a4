/*
 * Serves the item catalogue in two ways. Setup copies the table's row pointers into a list, from
 * which the synchronous calls answer at once; the asynchronous calls go to the database table
 * instead and don't need Setup. Whether an item is unlocked is asked of the unlock manager each
 * time, under the plain ID or one with a prefix for the shop or the gacha, so nothing here has to
 * be refreshed when something unlocks.
 */
#include "dogs/model/dog_item_manager.h"

#include <algorithm>

#include "content/tables/database_manager.h"
#include "engine/core/log/errors.h"
#include "quests/model/unlock_manager.h"

DogItemManager::DogItemManager(Container& container)
    : _databaseManager(container.Get<DatabaseManager>()), _unlockManager(container.Get<UnlockManager>()) {}

void DogItemManager::Setup(Callback<> onComplete) {
  GetAllItemsAsync({*this, [this, onComplete](const Items& items) {
                      _allItems = items;
                      // Set before the callback, which may therefore use the synchronous calls.
                      _setupComplete = true;
                      onComplete();
                    }});
}

bool DogItemManager::IsItemAvailable(std::string_view id) const { return _unlockManager.IsUnlocked(id, false); }
// Shop, gacha and general availability are separate unlocks: for an item "X" they are asked as
// "SHOP_X", "GACHA_X" and "X".
bool DogItemManager::IsItemShopUnlocked(std::string_view id) const {
  return IsItemAvailable("SHOP_" + std::string(id));
}
bool DogItemManager::IsItemGachaUnlocked(std::string_view id) const {
  return IsItemAvailable("GACHA_" + std::string(id));
}

const DogItemManager::Items& DogItemManager::GetAllItems() const {
  if (!_setupComplete) throw InvalidOperationError("Tried to use DogItemManager before setup is complete.");
  return _allItems;
}

// Walks the list and takes the first match, so a debug item that repeats a catalogue ID isn't
// found here. Null when there is none.
Maybe<const DogItem> DogItemManager::GetItem(std::string_view id) const {
  const Items& items = GetAllItems();
  const auto found = std::ranges::find(items, id, &DogItem::ID);
  return found == items.end() ? nullptr : *found;
}

// The selection refers to _allItems without copying it, so it must not outlive this manager, and
// no debug item may be added during a walk. A filter view also remembers its first match once
// walked; take a new selection after unlocks change.
DogItemManager::Selection DogItemManager::Where(std::function<bool(const DogItem*)> filter) const {
  return Selection(GetAllItems(), std::move(filter));
}

DogItemManager::Selection DogItemManager::GetItemsOfType(DogItemTypes type) const {
  return Where([type](const DogItem* item) { return item->ItemType == type; });
}

DogItemManager::Selection DogItemManager::GetUnlockedItemsOfType(DogItemTypes type) const {
  return Where([this, type](const DogItem* item) { return item->ItemType == type && IsItemAvailable(item->ID); });
}

DogItemManager::Selection DogItemManager::GetUnlockedShopItemsOfType(DogItemTypes type) const {
  return Where([this, type](const DogItem* item) { return item->ItemType == type && IsItemShopUnlocked(item->ID); });
}

DogItemManager::Selection DogItemManager::GetUnlockedGachaItemsOfType(DogItemTypes type) const {
  return Where([this, type](const DogItem* item) { return item->ItemType == type && IsItemGachaUnlocked(item->ID); });
}

DogItemManager::Selection DogItemManager::GetUnlockedShopItems() const {
  return Where([this](const DogItem* item) { return IsItemShopUnlocked(item->ID); });
}

DogItemManager::Selection DogItemManager::GetUnlockedGachaItems() const {
  return Where([this](const DogItem* item) { return IsItemGachaUnlocked(item->ID); });
}

void DogItemManager::GetItemAsync(std::string rewardID, Callback<Maybe<const DogItem>> itemCallback) {
  _databaseManager.DogItems.GetItemAsync(std::move(rewardID), std::move(itemCallback));
}

void DogItemManager::GetAllItemsAsync(Callback<const Items&> onLoadedAction) {
  _databaseManager.DogItems.GetAllItemsAsync(std::move(onLoadedAction));
}

// The table outlives the scene, and a filter may ask the scene's services.
void DogItemManager::GetItemsWhereAsync(Filter whereClause, Callback<const Items&> onLoadedAction) {
  // The filter and the callback are copied into the lambda, since loading may finish after this
  // call has returned.
  _databaseManager.DogItems.EnsureAssetLoaded(
      {*this, [=, this] { _databaseManager.DogItems.GetItemsWhereAsync(whereClause, onLoadedAction); }});
}

void DogItemManager::GetItemsOfTypeAsync(DogItemTypes type, Callback<const Items&> onLoadedAction) {
  GetItemsWhereAsync([type](const DogItem& item) { return item.ItemType == type; }, std::move(onLoadedAction));
}

// Tests the shop unlock, whereas the synchronous GetUnlockedItemsOfType tests the plain ID.
void DogItemManager::GetUnlockedItemsOfTypeAsync(DogItemTypes type, Callback<const Items&> onLoadedAction) {
  GetItemsWhereAsync([this, type](const DogItem& item) { return item.ItemType == type && IsItemShopUnlocked(item.ID); },
                     std::move(onLoadedAction));
}

void DogItemManager::GetShopUnlockedItemsAsync(Callback<const Items&> onLoadedAction) {
  GetItemsWhereAsync([this](const DogItem& item) { return IsItemShopUnlocked(item.ID); }, std::move(onLoadedAction));
}

void DogItemManager::GetAvailableItemsAsync(Callback<const Items&> onLoadedAction) {
  GetItemsWhereAsync([this](const DogItem& item) { return IsItemAvailable(item.ID); }, std::move(onLoadedAction));
}

// The callback is taken by value, so it lives in the coroutine across the wait. The synchronous
// read comes after the preload because it needs the table in memory.
Task DogItemManager::GetAllItemsCoroutine(Callback<const Items&> onLoadedAction) {
  co_await _databaseManager.DogItems.PreloadData();
  onLoadedAction(_databaseManager.DogItems.GetAllItemsSynchronous());
}

// A repeated ID keeps its first place.
void DogItemManager::AddPriorityDogItemID(std::string dogItemID) {
  if (std::ranges::count(_priorityDogItemIDs, dogItemID) == 0) _priorityDogItemIDs.push_back(std::move(dogItemID));
}

// Call it after Setup has completed, which replaces the whole list. The deque keeps earlier items
// where they are as it grows, so the pointers in _allItems stay valid. The asynchronous calls
// don't return these items, as they read the table.
void DogItemManager::AddDebugItem(DogItem dogItem) {
  _allItems.push_back(&_debugItems.emplace_back(std::move(dogItem)));
}

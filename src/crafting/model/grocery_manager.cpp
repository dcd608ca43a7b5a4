/*
 * Sorts the item catalogue into two sets of shelves, unlocked and available but not unlocked, and
 * draws the day's free items from the unlocked one. Setup fills the shelves first and checks the
 * free items afterwards; a change of level fills them again, and each tick looks whether a new
 * draw is due. The state of the free items lives in ShopData: the list, the index of the next one
 * to take, the time from which it can be taken and the time of the next draw.
 */
#include "crafting/model/grocery_manager.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/tables/database_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "engine/core/log/log.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "utility/collections/list_extensions.h"

namespace {

constexpr std::string_view StapleID = "FOOD_CAN";
constexpr int32_t FreeItemsPerDay = 3, ResetHour = 6, HoursBetweenFreeItems = 3;
constexpr int32_t BudgetStep = 16;  // coins that each free item may be worth more than the one before
// Overwrites the amount of a free item once it has been claimed.
constexpr int32_t Taken = -1;

}  // namespace

GroceryManager::GroceryManager(Container& container)
    : _gameServerData(container.Get<GameServerData>()),
      _timeManager(container.Get<TimeManager>()),
      _databaseManager(container.Get<DatabaseManager>()),
      _dogItemManager(container.Get<DogItemManager>()),
      _eventManager(container.Get<InteractionEventManager>()) {}

void GroceryManager::SetupGroceryData() {
  // The check waits in the callback because a draw takes its items from the unlocked shelf, which
  // is empty until FillShelves has run.
  GetDataFromJson({*this, [this] { CheckFreeItems(); }});
  _gameServerData.SanctuaryData.Level.OnValueUpdated.Add<&GroceryManager::HandleLevelChanged>(*this);
}

void GroceryManager::Cleanup() {
  _gameServerData.SanctuaryData.Level.OnValueUpdated.Remove<&GroceryManager::HandleLevelChanged>(*this);
}

void GroceryManager::Tick() {
  // Without this guard a tick during loading would draw from empty shelves and set the index back
  // to 0 with nothing to offer.
  if (_setupComplete) CheckFreeItems();
}

// --- the shelves

void GroceryManager::HandleLevelChanged(int32_t, int32_t) { ForceUpdate(); }

void GroceryManager::GetDataFromJson(Callback<> onCompleted) {
  _dogItemManager.GetAllItemsAsync({*this, [this, onCompleted](const Items& catalogue) {
                                      FillShelves(catalogue);
                                      onCompleted();
                                    }});
}

void GroceryManager::FillShelves(const Items& catalogue) {
  // Both sets are emptied first, since this runs again at each change of level and would otherwise
  // add the items twice.
  _unlocked = _notForSale = {};
  // Goes in before the loop to be first, and straight into Ingredients, so this step does not put
  // it in All, from which the free items are drawn.
  if (const auto staple = _databaseManager.DogItems.GetItemSynchronous(StapleID))
    _unlocked.Ingredients.push_back(staple.Get());
  for (const DogItem* item : catalogue) {
    // An item lands on one set at most, and one that is neither unlocked nor available on none.
    if (_dogItemManager.IsItemShopUnlocked(item->ID))
      _unlocked.Add(*item);
    else if (_dogItemManager.IsItemAvailable(item->ID))
      _notForSale.Add(*item);
  }
  _setupComplete = true;
}

void GroceryManager::Shelves::Add(const DogItem& item) {
  All.push_back(&item);
  if (item.ItemType == DogItemTypes::Ingredient) Ingredients.push_back(&item);
  if (item.ItemType == DogItemTypes::Toy) Toys.push_back(&item);
  if (item.ItemType == DogItemTypes::Material) Materials.push_back(&item);
}

const GroceryManager::Items& GroceryManager::Shelves::Of(DogItemTypes type) const {
  // Static, because the caller gets a reference that must outlive this call.
  static const Items none;
  if (type == DogItemTypes::Ingredient) return Ingredients;
  if (type == DogItemTypes::Toy) return Toys;
  return type == DogItemTypes::Material ? Materials : none;
}

void GroceryManager::Reference123(RewardTypes type, Callback<const std::vector<const ShopPackDefinition*>&> callback) {
  // The type is captured by value, as the query may run after this method has returned.
  _databaseManager.ShopPacks.GetItemsWhereAsync(
      [type](const ShopPackDefinition& pack) { return pack.RewardType == type; }, std::move(callback));
}

// --- taking free items

bool GroceryManager::NewStuff() const {
  return _gameServerData.TutorialData.IsShownRound() && (CheckIfNewFreeRefresh() || IsFreeItemCollectable());
}

bool GroceryManager::IsFreeItemCollectable() const {
  // The index may have passed the end of the list, so that is tested as well as the time.
  return _gameServerData.TutorialData.IsShownRound() && !AllFreeItemsClaimed() &&
         _timeManager.GetTime() >= _gameServerData.ShopData.FreeItemTimer.DateTime();
}

bool GroceryManager::AllFreeItemsClaimed() const {
  // With three items the indexes run from 0 to 2, and an index of 3 means that all are gone. An
  // empty list counts as claimed too.
  return GetFreeItemIndex() >= std::ssize(_gameServerData.ShopData.FreeShopItemList);
}

int32_t GroceryManager::GetFreeItemIndex() const { return _gameServerData.ShopData.FreeItemState.GetCount("Index"); }

void GroceryManager::MarkFreeItemClaimed() {
  ShopData& shop = _gameServerData.ShopData;
  const int32_t index = GetFreeItemIndex();
  // The wait runs from the moment of the claim: one taken at 10:00 makes the next collectable at
  // 13:00. The time is not tested here, so callers ask IsFreeItemCollectable first.
  shop.FreeItemTimer = _timeManager.GetTime().AddHours(HoursBetweenFreeItems);
  if (index >= 0 && !AllFreeItemsClaimed()) {
    // The entry is marked and not erased, because erasing it would shift the others away from
    // their indexes.
    shop.FreeShopItemList[index].V = Taken;
    shop.FreeItemState.Increment("Index", 1);
  } else {
    Log::Error(
        Format("Attempting to update FreeShopItemList({0}) but there are not enough items in that list.", {index}));
  }
  // Passes the index read before the increment; GetFreeItemIndex already points to the next item
  // by now.
  OnFreeItemClaimed(index);
  _eventManager.ObserveInteraction(InteractionIDs::FREE_ITEM_CLAIMED, 1);
}

// --- drawing them

DateTime GroceryManager::GetFreeItemResetTime() const {
  return _gameServerData.ShopData.LastFreeDailyUpdateTimer.DateTime();
}

bool GroceryManager::CheckIfNewFreeRefresh() const {
  return _gameServerData.ShopData.FreeShopItemList.empty() || _timeManager.GetTime() > GetFreeItemResetTime();
}

void GroceryManager::CheckFreeItems(Callback<> callback) {
  // The callback below runs whether or not anything was drawn.
  if (CheckIfNewFreeRefresh()) GenerateFreeItems();
  callback();
}

void GroceryManager::GenerateFreeItems(Callback<> callback) {
  ShopData& shop = _gameServerData.ShopData;
  const DateTime now = _timeManager.GetTime(), reset = now.Date().AddHours(ResetHour);
  // The next six o'clock: a draw at 05:00 lasts until 06:00 the same day, one at 14:00 until 06:00
  // the day after. FreeItemTimer is left alone, so a wait from the last claim carries over into
  // the new draw.
  shop.LastFreeDailyUpdateTimer = reset < now ? reset.AddDays(1) : reset;
  shop.FreeShopItemList.clear();
  shop.FreeItemState.SetValue("Index", 0);

  // A copy, since each pick is removed from the pool and the shelf must keep its items.
  Items pool = _unlocked.All;
  std::erase_if(pool, [](const DogItem* item) { return item->Rarity == Rarities::Event; });
  for (int32_t index = 0; index < FreeItemsPerDay; ++index) {
    PickFreeItemFrom(pool, index);
    // With only two items the pool is empty after the second pick; filling it again gives the
    // third pick something to choose from, which may repeat an earlier one.
    if (pool.empty()) pool = _unlocked.All;
  }
  shop.FreeItemState.SetValue("Displayed", 0);
  Log::Plain(Format("Count: {0}", {static_cast<int32_t>(shop.FreeShopItemList.size())}));
  callback();
}

// Where nothing is cheap enough, the last one looked at is offered, and none of it.
void GroceryManager::PickFreeItemFrom(Items& list, int32_t index) {
  if (list.empty()) return;
  // 16, 32 and 48 coins for the indexes 0, 1 and 2.
  const int32_t budget = BudgetStep * (index + 1);
  // Items that are too dear are dropped from this copy only. They stay in the list, where a later
  // pick with a larger budget may take them.
  Items candidates = list;
  const DogItem* item = ListExtensions::PopRandomStruct(candidates);
  while (item->DefaultCostSC > budget && !candidates.empty()) item = ListExtensions::PopRandomStruct(candidates);
  std::erase(list, item);
  Log::Plain("Item: " + item->ID);
  // The amount is what the budget buys: at 32 coins, an item that costs 8 comes four times. A cost
  // of 0 gives 0 and avoids a division by zero.
  _gameServerData.ShopData.FreeShopItemList.push_back(
      {item->ID, item->DefaultCostSC > 0 ? budget / item->DefaultCostSC : 0});
}

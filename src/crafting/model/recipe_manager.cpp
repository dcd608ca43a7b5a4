/*
 * Runs one crafting station: its recipes, their purchase and a queue that works through one entry
 * at a time. PerformSetup loads the recipes of the station's type, clears saved entries that no
 * longer exist and then starts listening to ticks. Only the start time of the entry at the front
 * is stored; other times are added up from the craft times, so whatever removes the front entry
 * must also set a new start. Ticks, and some of the queries, move entries that are due to the
 * completed items. Derived classes decide what owning a recipe means.
 */
#include "crafting/model/recipe_manager.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "app/state/game_server_data.h"
#include "app/time/tick_manager.h"
#include "app/time/time_manager.h"
#include "content/tables/constants_manager.h"
#include "content/tables/database_manager.h"
#include "economy/model/i_reward_manager.h"
#include "economy/model/rewards/reward_display_bus.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "quests/model/unlock_manager.h"
#include "utility/collections/list_extensions.h"

namespace {

// Divides and does not subtract, so a buff never brings the amount below zero: 10 with a buff of
// 0.25 becomes 8, and with a buff of 1 becomes 5.
int32_t Reduced(int32_t amount, float buff) { return ToInt(static_cast<float>(amount) / (1 + buff)); }

}  // namespace

RecipeManager::RecipeManager(Container& container, Station station)
    : _gameServerData(container.Get<GameServerData>()),
      _unlockManager(container.Get<UnlockManager>()),
      _databaseManager(container.Get<DatabaseManager>()),
      _timeManager(container.Get<TimeManager>()),
      _constantsManager(container.Get<ConstantsManager>()),
      _tickManager(container.Get<TickManager>()),
      _rewardManager(container.Get<IRewardManager>()),
      _rewardDisplayBus(container.Get<RewardDisplayBus>()),
      _station(std::move(station)) {
  // Rewards can arrive from here on, before the recipes are loaded; TryHandleReward turns them
  // down until then.
  _rewardManager.RegisterRewardHandler(*this);
}

void RecipeManager::PerformSetup(Callback<> onComplete) {
  _databaseManager.Recipes.GetItemsWhereAsync(
      [type = _station.RecipeType](const Recipe& recipe) { return recipe.RecipeType == type; },
      {*this, [this, onComplete](const auto& recipes) {
         _recipes = recipes;
         // Works on _recipes directly, since Recipes() still throws at this point. It comes before
         // the tick listeners so that they find a queue without unknown entries.
         RemoveBadSaveData();
         ListenToUnlocks();
         _tickManager.OnTimeChunkTick.Add<&RecipeManager::HandleTimeChunkTick>(*this);
         _tickManager.OnTick.Add<&RecipeManager::HandleOnTick>(*this);
         // Set before onComplete, whose receiver may ask for recipes at once.
         _setupComplete = true;
         onComplete();
       }});
}

// A table that couldn't be loaded has no rows, which says nothing against what the player has.
void RecipeManager::RemoveBadSaveData() {
  const auto& table = _databaseManager.Recipes;
  if (table.Count() == 0) return;
  SerializableIntDictionary& purchased = _gameServerData.RecipeData.PurchasedRecipes;
  // Runs backwards so that a removal does not shift entries still to be visited. The whole table
  // is asked, not _recipes, which holds one type only and would cost the player the purchases of
  // the other station.
  for (int32_t index = purchased.Count() - 1; index >= 0; --index)
    if (const std::string id = purchased.GetItem(index); !table.GetItemSynchronous(id)) purchased.RemoveKey(id);
  // The start time stays, so if the front entry goes, the next one takes over its start.
  std::erase_if(_station.Queue,
                [this](const InventoryItem& entry) { return !std::ranges::count(_recipes, entry.ID, &Recipe::ID); });
}

void RecipeManager::ListenToUnlocks() { _unlockManager.OnUnlock.Add<&RecipeManager::HandleOnItemUnlocked>(*this); }

void RecipeManager::Dispose() {
  _unlockManager.OnUnlock.Remove<&RecipeManager::HandleOnItemUnlocked>(*this);
  _rewardManager.DeregisterRewardHandler(*this);
}

// --- recipes

const std::vector<const Recipe*>& RecipeManager::Recipes() const {
  // Throws so that recipes that are not loaded yet cannot be mistaken for an empty table.
  if (!_setupComplete) throw InvalidOperationError("Tried to access recipes before setup is complete");
  return _recipes;
}

Maybe<const Recipe> RecipeManager::GetRecipe(std::string_view recipeID) const {
  return FindRecipe(&Recipe::ID, recipeID);
}

std::vector<const Recipe*> RecipeManager::GetRecipe(const std::vector<std::string>& recipeIDs) const {
  std::vector<const Recipe*> recipes;
  // Unknown IDs are skipped, so the result can be shorter than the input and positions need not
  // match.
  for (const std::string& id : recipeIDs)
    if (const auto recipe = GetRecipe(id)) recipes.push_back(recipe.Get());
  return recipes;
}

Maybe<const Recipe> RecipeManager::GetRecipeByItem(std::string_view itemID) const {
  return FindRecipe(&Recipe::Outcome, itemID);
}

Maybe<const Recipe> RecipeManager::FindRecipe(std::string Recipe::* column, std::string_view value) const {
  // If several recipes share the value, the first in the table's order wins. Recipes() also makes
  // the setup check for the lookups that come through here.
  const auto found = std::ranges::find(Recipes(), value, column);
  return found == _recipes.end() ? nullptr : *found;
}

int32_t RecipeManager::GetUnlockPrice(const Recipe& recipe) const {
  return Reduced(recipe.Price, UnlockCostReductionBuff);
}

bool RecipeManager::CanBuy(const Recipe& recipe) const {
  return _gameServerData.Currencies.SoftCurrency() >= recipe.Price;
}

void RecipeManager::Buy(const Recipe& recipe, const RewardDisplayParams& display) {
  // Takes the price without checking the balance, which is up to the caller. The reward then comes
  // back through TryHandleReward, where Own records the purchase.
  _gameServerData.Currencies.IncrementSC(-GetUnlockPrice(recipe));
  _rewardManager.GiveReward(RewardTypes::UnlockRecipe, recipe.ID, 1, display);
}

TimeSpan RecipeManager::GetCraftTime(const Recipe& recipe) const {
  const float seconds = recipe.Timer / (1 + CraftSpeedIncreaseBuff);
  // A buff of 0.5 turns 90 seconds into 60. The result is rounded to whole milliseconds.
  return TimeSpan(std::llround(seconds * 1000.0) * TimeSpan::TicksPerMillisecond);
}

int32_t RecipeManager::GetNeededCount(const RecipeIngredient& ingredient) const {
  return Reduced(ingredient.ItemCount, CraftingIngredientReductionBuff);
}

bool RecipeManager::HasMaterials(const Recipe& recipe) const {
  return std::ranges::all_of(recipe.Ingredients, [this](const RecipeIngredient& ingredient) {
    // Uses the same reduced count as RemoveMaterials, so what is tested is what will be taken. A
    // recipe without ingredients passes.
    return _gameServerData.Inventory.GetItemCount(ingredient.DogItemID) >= GetNeededCount(ingredient);
  });
}

void RecipeManager::RemoveMaterials(const Recipe& recipe) {
  for (const RecipeIngredient& ingredient : recipe.Ingredients)
    _gameServerData.Inventory.AddItem(ingredient.DogItemID, -GetNeededCount(ingredient));
}

bool RecipeManager::TryHandleReward(const RewardBundleItem& rewardItem,
                                    const std::optional<RewardDisplayParams>& rewardDisplayParams,
                                    const Callback<>& onRewardedCallback) {
  const bool isNew = rewardItem.RewardType == RewardTypes::Recipe;
  // The setup test must come before GetRecipe, which would throw. Returning false means that the
  // reward was not handled here, as for a recipe of the other station, which this one does not
  // find.
  if (!_setupComplete || (!isNew && rewardItem.RewardType != RewardTypes::UnlockRecipe)) return false;
  const auto recipe = GetRecipe(rewardItem.ItemID);
  if (!recipe) return false;

  // A Recipe reward unlocks and owns; an UnlockRecipe reward only owns.
  if (isNew) _gameServerData.RecipeData.UnlockRecipe(recipe->ID, recipe->RecipeType);
  _rewardDisplayBus.RequestRewardDisplay(std::make_shared<RewardItemRecipeParams>(*recipe),
                                         isNew ? RewardDisplayParams{.Title = "NEW RECIPE UNLOCKED!"}
                                               : rewardDisplayParams.value_or(RewardDisplayParams::DefaultParams()));
  // Comes before the callback, so that its receiver already finds the recipe owned.
  Own(*recipe);
  onRewardedCallback();
  return true;
}

// --- the queue

bool RecipeManager::AddQueuedItem(const InventoryItem& item) {
  if (std::ssize(_station.Queue) >= GetQueueSize()) return false;
  // Has to be tested before the entry is added. In a queue that is already running, the start time
  // belongs to the front entry and must not move.
  if (IsQueueEmpty()) _station.StartTime = _timeManager.GetTime();
  _station.Queue.push_back(item);
  OnItemAdded();
  return true;
}

std::vector<const Recipe*> RecipeManager::GetQueueRecipes() {
  // Comes first so that entries already due are not listed as waiting.
  FinishWhatIsDue();
  std::vector<std::string> ids;
  for (const InventoryItem& entry : _station.Queue) ids.push_back(entry.ID);
  return GetRecipe(ids);
}

std::vector<InventoryItem> RecipeManager::GetQueueOutcomeItems() const {
  std::vector<InventoryItem> outcomes;
  // One outcome for each entry, in order. An unknown recipe gives an empty item, which keeps the
  // places aligned with the queue.
  for (const InventoryItem& entry : _station.Queue) outcomes.push_back(OutcomeOf(entry));
  return outcomes;
}

InventoryItem RecipeManager::GetCurrentOutcomeItem() const {
  return IsQueueEmpty() ? InventoryItem() : OutcomeOf(_station.Queue.front());
}

InventoryItem RecipeManager::OutcomeOf(const InventoryItem& entry) const {
  const auto recipe = GetRecipe(entry.ID);
  return recipe ? entry.WithID(recipe->Outcome) : InventoryItem();
}

DateTime RecipeManager::GetItemFinishedTime(int32_t index) const {
  DateTime time = _station.StartTime.DateTime();
  if (IsQueueEmpty()) return time;
  if (index >= std::ssize(_station.Queue)) {
    Log::Warning("index outside of queue range");
    return time;
  }
  // Adds up the craft times to and including this place: with a start at 12:00 and times of 10 and
  // 5 minutes, index 1 gives 12:15. The buffs of this moment count for the whole of each time,
  // even the part that has passed.
  for (int32_t place = 0; place <= index; ++place)
    if (const auto recipe = GetRecipe(_station.Queue[place].ID)) time = time + GetCraftTime(*recipe);
  return time;
}

DateTime RecipeManager::GetQueueFinishedTime() const {
  return IsQueueEmpty() ? _timeManager.GetTime() : GetItemFinishedTime(static_cast<int32_t>(_station.Queue.size()) - 1);
}

bool RecipeManager::IsBelowStartSize() const {
  return static_cast<float>(GetQueueSize()) < _constantsManager.Kitchen.OvenQueueStartSize;
}

bool RecipeManager::IsAtMaxSize() const { return GetQueueSize() >= _constantsManager.Kitchen.OvenQueueMaxSize; }

int32_t RecipeManager::GetQueueUpgradeCost() const {
  return GetQueueSize() * ToInt(_constantsManager.Kitchen.OvenQueueUpgradeCost);
}

bool RecipeManager::UpgradeQueueSize() {
  const KitchenConstants& constants = _constantsManager.Kitchen;
  // The stored size can be below the start size. With 0 stored and a start size of 2, the first
  // upgrade gives 3 and not 1. Taking the cost is left to the caller.
  const int32_t size = std::max(GetQueueSize(), ToInt(constants.OvenQueueStartSize));
  if (size >= constants.OvenQueueMaxSize) return false;
  _station.QueueSize = size + 1;
  return true;
}

// --- finishing

// Before missed time is replayed, as during a live stream, no buff counts: whatever finished then would be late.
void RecipeManager::FinishWhatIsDue() {
  if (_tickManager.IsTickStarted()) CheckCompletedItems(_timeManager.GetTime());
}

void RecipeManager::HandleOnTick() { CheckCompletedItems(_timeManager.GetTime()); }

// Uses the end of the replayed stretch and not the clock, so that entries finish under the buffs
// of that stretch.
void RecipeManager::HandleTimeChunkTick(DateTime, DateTime endTime) { CheckCompletedItems(endTime); }

// Never past the end of a buff that hasn't been stopped yet, or it would count for too long: between two ticks, or
// for a listener that asks while missed time is replayed.
void RecipeManager::CheckCompletedItems(DateTime time) {
  // If a buff ends at 12:00 and it is 12:05, an entry due at 12:03 waits until the buff is gone
  // and its time is worked out anew. The loop can finish several entries in one call, as each one
  // moves the start time. An entry due exactly at the given time waits for the next check.
  for (const auto& buff : _gameServerData.ActiveBuffData.ActiveBuffs) time = std::min<DateTime>(time, buff->ExpireTime);
  while (HeadRecipe() && GetItemFinishedTime(0) < time) CompleteQueueItem(time);
}

// Empty also while the table is missing; the queue then waits for a better day.
Maybe<const Recipe> RecipeManager::HeadRecipe() const {
  // Also keeps an entry with an unknown recipe from being finished: it would have no craft time
  // and yield an empty item.
  return IsQueueEmpty() ? nullptr : GetRecipe(_station.Queue.front().ID);
}

// The next one begins when this one was due, however late that is noticed. What a video has left over is lost.
void RecipeManager::CompleteQueueItem(DateTime time) {
  // Must precede FinishHead, because the due time is worked out from the entry at the front. If
  // that was due at 12:00 and is noticed at 12:10, the next one starts at 12:00, and a craft time
  // of 5 minutes is over as well. The exchange clears the flag, so only the first entry finished
  // after a video hands on the given time.
  _station.StartTime = std::exchange(_itemHurriedByAd, false) ? time : GetItemFinishedTime(0);
  FinishHead(CraftingQuantityIncreaseBuff);
}

void RecipeManager::FinishHead(int32_t extraQuantity) {
  const InventoryItem outcome = OutcomeOf(ListExtensions::Pop(_station.Queue, 0));
  // The buff adds a fixed number: an outcome of 1 with a buff of 2 gives 3.
  _station.CompletedItems.push_back(outcome.WithQuantity(outcome.Quantity + extraQuantity));
  // Raised last, when the entry has left the queue and its outcome can be collected.
  OnItemFinished();
}

void RecipeManager::HurryQueueItem() {
  if (!HeadRecipe()) return;
  // The next entry starts now, and the 0 below means that a hurried one gets no extra quantity
  // from the buff.
  _station.StartTime = _timeManager.GetTime();
  FinishHead(0);
}

void RecipeManager::HurryQueueItemAdWatched() {
  if (!HeadRecipe()) return;
  // Moving the start back brings the end forward by the same time, also for the entries behind it.
  _station.StartTime = _station.StartTime.DateTime().AddSeconds(-_constantsManager.Game.VideoSpeedupTime);
  // Holds only during the check below, which may finish the entry at once.
  _itemHurriedByAd = true;
  CheckCompletedItems(_timeManager.GetTime());
  _itemHurriedByAd = false;  // if it has finished nothing, the queue keeps to its times
}

std::vector<InventoryItem> RecipeManager::GetCompletedItems(bool collectNow) {
  FinishWhatIsDue();
  if (!collectNow) return _station.CompletedItems;
  // Empties the list before the event, so that listeners find nothing left to collect. The items
  // do not go to the inventory here; the caller has to give them to the player.
  std::vector<InventoryItem> collected = std::exchange(_station.CompletedItems, {});
  OnItemCollected();
  return collected;
}

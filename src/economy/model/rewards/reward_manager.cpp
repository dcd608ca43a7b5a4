/*
 * Brings rewards from their givers to the payout and the screen. A reward may come as a bundle ID,
 * a bundle, a type with an ID, or ready-made params; the first three are broken down until the
 * handlers have had their turn, and what they leave is turned into params. Params wait for the
 * tables of their type, are prepared by RewardPayouts, then paid, and last sent to the display
 * bus. Ready-made params skip the handlers. A bundle given by its type is opened after the wait,
 * and its entries start again from the top.
 */
#include "economy/model/rewards/reward_manager.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "economy/model/rewards/i_reward_handler.h"
#include "economy/model/rewards/reward_display_bus.h"
#include "economy/model/rewards/reward_payouts.h"
#include "engine/core/data/enums.h"
#include "engine/core/run/frame.h"
#include "engine/core/run/tell.h"

namespace {

// Null for the types that only handlers pay.
std::shared_ptr<RewardItemBaseParams> MakeParams(RewardTypes type) {
  using enum RewardTypes;
  using std::make_shared;
  // clang-format off
  switch (type) {
    // Both currencies share one class whose type is Unknown until set, so it is set on a temporary
    // that make_shared then copies.
    case HC:
    case SC:                  return make_shared<RewardItemCurrencyParams>(RewardItemCurrencyParams().SetCurrencyType(type));
    case Item:                return make_shared<RewardItemItemParams>();
    case Loyalty:             return make_shared<RewardItemLoyaltyParams>();
    case UnlockFunctionality: return make_shared<RewardItemUnlockFunctionalityParams>();
    case UnlockAnimation:     return make_shared<RewardItemAnimationParams>();
    case Dog:                 return make_shared<RewardItemDogParams>();
    case Furniture:           return make_shared<RewardItemFurnitureParams>();
    case DonationPackage:     return make_shared<RewardItemDonationPackageParams>();
    case DogSkin:             return make_shared<RewardItemDogSkinParams>();
    case ToDo:                return make_shared<RewardItemToDoParams>();
    case Notification:        return make_shared<RewardItemNotificationParams>();
    case Buff:                return make_shared<RewardItemBuffParams>();
    case Bundle:              return make_shared<RewardItemBundleParams>();
    // InventoryItem and UnlockRecipe end here too: their params need a stack or a recipe row,
    // which an ID and an amount cannot supply.
    default:                  return nullptr;
  }
  // clang-format on
}

// The tables that Prepare, or the opening of a bundle, reads synchronously for this type. A skin
// needs two, as the dog's row lists which skins it may have. Loyalty and animations work on dogs
// from the saved game and need none.
std::vector<DatabaseTableBase*> TablesFor(RewardTypes type, DatabaseManager& tables) {
  // clang-format off
  switch (type) {
    case RewardTypes::Item:      return {&tables.DogItems};
    case RewardTypes::Dog:       return {&tables.DogDescriptions};
    case RewardTypes::Furniture: return {&tables.FurnitureDefinitions};
    case RewardTypes::DogSkin:   return {&tables.DogDescriptions, &tables.SkinDefinitions};
    case RewardTypes::Bundle:    return {&tables.RewardBundles};
    default:                     return {};
  }
  // clang-format on
}

}  // namespace

RewardManager::RewardManager(Container& container)
    : _gameServerData(container.Get<GameServerData>()),
      _databaseManager(container.Get<DatabaseManager>()),
      _rewardDisplayBus(container.Get<RewardDisplayBus>()),
      _payouts(container.Make<RewardPayouts>()) {}

void RewardManager::LoadTables(Callback<> onLoaded) {
  DatabaseManager& tables = _databaseManager;
  // Covers each table that TablesFor can name. One added there but not here could make a reward
  // wait and be paid after its giver has moved on.
  WhenLoaded({&tables.DogItems, &tables.DogDescriptions, &tables.FurnitureDefinitions, &tables.SkinDefinitions,
              &tables.RewardBundles, &tables.RandomPoolRewards},
             onLoaded);
}

void RewardManager::RegisterRewardHandler(IRewardHandler& handler) {
  // Registering twice changes nothing. The order of registration is the order in which handlers
  // are asked.
  if (!std::ranges::count(_rewardHandlers, Handle(&handler))) _rewardHandlers.emplace_back(&handler);
}

void RewardManager::DeregisterRewardHandler(IRewardHandler& handler) { std::erase(_rewardHandlers, Handle(&handler)); }

void RewardManager::GiveReward(const std::string& bundleID, const Display& display, const Callback<>& onRewarded) {
  // The lambda copies the ID, display and callback, since the caller's references may be gone when
  // the row arrives. An unknown ID is logged and onRewarded is not called.
  _databaseManager.RewardBundles.GetItemAsync(
      bundleID, {*this, [=, this](Maybe<const RewardBundle> bundle) {
                   if (bundle) return GiveReward(*bundle, display, onRewarded);
                   Log::Error("Unable to find reward BundleID:" + bundleID + ". Failing GiveReward()");
                 }});
}

void RewardManager::GiveReward(const RewardBundle& bundle, const Display& display, const Callback<>& onRewarded) {
  Tell(OnRewardBundleBeginGiven, bundle);
  if (bundle.Payload.empty()) {
    Log::Error("No payload found for bundleID " + (bundle.ID.empty() ? "NULL" : bundle.ID));
    return onRewarded();
  }
  // Only the first entry gets the callback: of entries A, B and C, A carries it and the other two
  // get an empty one. It therefore reports A's payout, not the end of the bundle.
  Callback<> callback = onRewarded;
  for (const RewardBundleItem& entry : std::vector(bundle.Payload))  // the callback may end the bundle's owner
    GiveReward(entry, display, std::exchange(callback, {}));
}

// The first handler to return true takes over the whole reward, with its display and callback;
// nothing below runs then. An unknown type is an error only once all handlers have declined.
void RewardManager::GiveReward(RewardTypes rewardType, const std::string& itemID, int32_t amount,
                               const Display& display, const Callback<>& onRewarded) {
  const RewardBundleItem item(itemID, amount, rewardType);
  Tell(OnRewardBundleItemBeginGiven, item);
  for (const Handle<IRewardHandler>& handler : std::vector(_rewardHandlers))  // they may come and go meanwhile
    if (handler && handler->TryHandleReward(item, display, onRewarded)) return;

  const auto reward = MakeParams(rewardType);
  if (!reward) return Log::Error("Attempt to give unknown reward type " + NameOf(rewardType) + " with ID:" + itemID);
  reward->ItemID = item.ItemID;
  reward->AddAmount = amount;
  // No display given means the default one, not silence; to pay unseen, a giver passes a display
  // of type NONE.
  GiveReward(reward, display.value_or(RewardDisplayParams::DefaultParams()), onRewarded);
}

void RewardManager::GiveReward(const std::shared_ptr<RewardItemBaseParams>& reward, const RewardDisplayParams& display,
                               const Callback<>& onRewarded) {
  // Replaces a callback that the giver set on the params; even an empty onRewarded clears it.
  reward->OnRewardedCallback = onRewarded;
  WhenLoaded(TablesFor(reward->RewardType(), _databaseManager),
             {*this, [=, this] { FixAllRewardData(reward, display); }});
}

void RewardManager::FixAllRewardData(const std::shared_ptr<RewardItemBaseParams>& reward,
                                     const RewardDisplayParams& display) {
  if (reward->RewardType() == RewardTypes::Bundle) return GiveBundleEntries(*reward, display);
  // When Prepare refuses, the reward is neither paid nor shown, and its callback is not called.
  if (_payouts->Prepare(*reward)) FinaliseReward(reward, display);
}

// Given by its type, a bundle hands its callback to every entry.
void RewardManager::GiveBundleEntries(RewardItemBaseParams& reward, const RewardDisplayParams& display) {
  const auto bundle = _databaseManager.RewardBundles.GetItemSynchronous(reward.ItemID);
  Log::Plain("Searching for reward bundle " + reward.ItemID + ", found " + (bundle ? bundle->ToString() : "NULL"));
  if (!bundle) return Log::Warning("Unable to find RewardBundle " + reward.ItemID);
  dynamic_cast<RewardItemBundleParams&>(reward).Bundle = bundle;
  for (const RewardBundleItem& entry : bundle->Payload) GiveReward(entry, display, reward.OnRewardedCallback);
}

void RewardManager::FinaliseReward(const std::shared_ptr<RewardItemBaseParams>& reward,
                                   const RewardDisplayParams& display) {
  // StartAmount was read before this payout, so a counter can still run up afterwards: with 100
  // coins and a gift of 25 the purse already holds 125, while the screen counts from 100.
  GiveRewardPayout(*reward);
  if (display.DisplayType != RewardDisplayTypes::NONE) _rewardDisplayBus.RequestRewardDisplay(reward, display);
}

void RewardManager::GiveRewardPayout(RewardItemBaseParams& reward) {
  // Marked before paying, so that a call from within the payout or the callback cannot pay the
  // same params twice.
  if (std::exchange(reward.IsRewarded, true)) return;
  _payouts->Pay(reward);
  Frame::Guard(std::exchange(reward.OnRewardedCallback, {}));  // a bundle's other entries are paid whatever it does
  // Saved after the callback, so that what the callback changes in the saved game is included.
  _gameServerData.SaveState(false);
}

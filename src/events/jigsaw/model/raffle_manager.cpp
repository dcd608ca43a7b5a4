/*
 * Draws raffle prizes by weight and settles them with the purse, the save and the shop. A purchase
 * goes from PurchaseRaffleTicket to PullItem, which picks an index or none, and on to Win, which
 * pays the prize. That index addresses both the tuned Items and the saved CollectedRewards, so the
 * two lists must agree in length and order. Between Activate and Deactivate, HandleReward also
 * counts matching rewards as they are given.
 */
#include "events/jigsaw/model/raffle_manager.h"

#include <algorithm>
#include <cmath>

#include "economy/model/gacha/random_pool_reward_handler.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "events/jigsaw/model/i_manipulate_event_currency.h"
#include "shop/model/shop_manager.h"
#include "shop/model/shop_pack_purchase_manager.h"
#include "utility/values/random_extensions.h"

RaffleManager::RaffleManager(Container& container)
    : _container(container),
      _masterData(container.Get<RaffleMasterData>()),
      _rewardManager(container.Get<IRewardManager>()),
      _coupons(container.Get<IManipulateEventCurrency>()),
      _shopManager(container.Get<ShopManager>()) {}

RewardBundleItem RaffleManager::GetItem(int32_t index) const {
  const RaffleItem& item = TuningData().Items.at(index);
  return {item.ID, item.Quantity, item.RewardType};
}

bool RaffleManager::GetItemSoldout(int32_t index) const {
  return !TuningData().Items.at(index).Repeatable && SaveData().CollectedRewards.at(index) > 0;
}

float RaffleManager::GetRaffleCost(int32_t raffleCount) const {
  // Multiplied in 64 bits: 3 tickets at 1,000,000,000 coupons would overflow an int32_t.
  return static_cast<float>(int64_t{raffleCount} * TuningData().CouponCost);
}

bool RaffleManager::CanAffordRaffle(int32_t raffleCount) const {
  return GetRaffleCost(raffleCount) <= _coupons.EventCurrency();
}

bool RaffleManager::ShouldShowRaffleAttention() const {
  return !RaffleDisabled() && !SaveData().HasSeenAttentionBadgeForCurrentState && CanAffordRaffle(1);
}

// --- the shop and other sources

void RaffleManager::Activate(bool firstOpen) {
  // A repeated call ends here, or HandleReward would be added twice and count each prize double.
  if (std::exchange(_active, true)) return;
  _rewardManager.OnRewardBundleItemBeginGiven.Add<&RaffleManager::HandleReward>(*this);
  for (int32_t index = 0; index < GetItemCount(); ++index)
    if (const RaffleItem& item = TuningData().Items[index]; HasPackInShop(item) && !GetItemSoldout(index))
      _shopManager.ActivateShopPack(item.AssociatedPack, 1, firstOpen);
}

void RaffleManager::Deactivate() {
  if (!std::exchange(_active, false)) return;
  _rewardManager.OnRewardBundleItemBeginGiven.Remove<&RaffleManager::HandleReward>(*this);
  for (const RaffleItem& item : TuningData().Items)
    if (HasPackInShop(item)) _shopManager.DeactivateShopPack(item.AssociatedPack);
}

bool RaffleManager::HasPackInShop(const RaffleItem& item) const {
  return !item.Repeatable && !Trim(item.AssociatedPack).empty() && _shopManager.SetupComplete();
}

void RaffleManager::HandleReward(const RewardBundleItem& reward) {
  const std::vector<RaffleItem>& items = TuningData().Items;
  // Both ID and type must match. If two prizes share them, the first in the tuning is counted.
  const auto prize = std::ranges::find_if(items, [&](const RaffleItem& item) {
    return item.ConsumeFromOtherSources && item.ID == reward.ItemID && item.RewardType == reward.RewardType;
  });
  if (prize != items.end()) IncrementAndUpdateSoldout(static_cast<int32_t>(prize - items.begin()));
}

// --- a ticket

std::optional<RaffleManager::Ticket> RaffleManager::PurchaseRaffleTicket(int32_t coupons) {
  const float left = _coupons.EventCurrency() - static_cast<float>(coupons);
  const std::optional<int32_t> index = left < 0 ? std::nullopt : PullItem();
  if (!index) return std::nullopt;
  // This sets an absolute amount, so it has to come before Win: stored afterwards, it would wipe
  // out any coupons the prize itself brought. It comes after the draw so that a draw without a
  // prize costs nothing.
  _coupons.SetEventCurrency(left);
  return Win(*index);
}

std::optional<int32_t> RaffleManager::PullItem() {
  if (GetItemCount() == 0) Log::Warning("Tried to pull item from empty list");
  // With an inflation of 2 and three small prizes in a row the factor is 8. A big prize of weight
  // 1 beside a small one of weight 24 then rises from 1 in 25 to 8 in 32.
  const float inflation = std::pow(TuningData().WeightInflation, static_cast<float>(SaveData().SmallRewardsInARow));
  std::vector<float> weights;
  for (int32_t index = 0; index < GetItemCount(); ++index) {
    const RaffleItem& item = TuningData().Items[index];
    const bool isOut = GetItemSoldout(index) || item.WeightValue <= 0;
    const float weight = item.Repeatable ? item.WeightValue : item.WeightValue * inflation;
    // A prize that is out gets weight 0 instead of being skipped, which keeps positions here equal
    // to indexes into Items. The cap keeps a weight finite when a long streak pushes the power
    // beyond a float's range.
    weights.push_back(isOut ? 0 : std::min(weight, std::numeric_limits<float>::max()));
  }
  if (std::ranges::none_of(weights, [](float weight) { return weight > 0; })) return std::nullopt;
  return RandomExtensions::WeightedRandomIndex(_random, weights);
}

RaffleManager::Ticket RaffleManager::Win(int32_t index) {
  const RaffleItem& item = TuningData().Items[index];
  SaveData().SmallRewardsInARow = item.Repeatable ? SaveData().SmallRewardsInARow + 1 : 0;
  if (HasPackInShop(item))
    _container.Get<ShopPackPurchaseManager>().FakePackPurchaseNoBonus(_shopManager.GetShopPack(item.AssociatedPack));
  OnItemRaffled(index, GetItem(index));

  Ticket ticket{{GetItem(index)}, item.Repeatable};
  // For a pool, the item's ID and quantity say what to draw, and the drawn rewards replace the
  // pool in the ticket. OnItemRaffled above has still told of the pool itself.
  if (item.RewardType == RewardTypes::RandomPool)
    ticket.Rewards = _container.Get<RandomPoolRewardHandler>().GetReward(item.ID, item.Quantity);
  for (const RewardBundleItem& reward : ticket.Rewards) _rewardManager.GiveReward(reward, RewardDisplayParams::None());
  if (!item.ConsumeFromOtherSources) IncrementAndUpdateSoldout(index);  // or HandleReward has done it
  return ticket;
}

void RaffleManager::IncrementAndUpdateSoldout(int32_t index) {
  // Only the step from 0 to 1 can sell a prize out, so later copies raise the count without a
  // second event.
  if (++SaveData().CollectedRewards.at(index) == 1 && GetItemSoldout(index)) OnSoldoutUpdated(index, true);
}

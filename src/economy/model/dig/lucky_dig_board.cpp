/*
 * Works out a day's rewards and the order of the digs from one seed, so the same seed, tables and
 * player state give the same board again. The constructor turns that seed into a vault with one
 * seed per purpose, and each draw starts a new generator from its own entry, so draws don't affect
 * one another. GenerateRewards has to run before GetRewardOrder, which uses the weights it stores
 * and then keeps its first answer.
 */
#include "economy/model/dig/lucky_dig_board.h"

#include <algorithm>
#include <numeric>

#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "economy/model/donations/donation_coin_manager.h"

LuckyDigBoard::LuckyDigBoard(Container& container, int32_t seed)
    : _databaseManager(container.Get<DatabaseManager>()),
      _dogData(container.Get<GameServerData>().DogData),
      _donationCoinManager(container.Get<DonationCoinManager>()) {
  Random day(seed);
  // Filled in the order of SeedKey: a key inserted before DigOrder would shift its seed and change
  // the digs of a board already begun.
  for (int32_t& derived : _seedVault) derived = day.Next();
}

// A spot whose row is broken or missing holds a minute's coins.
void LuckyDigBoard::GenerateRewards() {
  const Rows rows = _databaseManager.LuckyDiggingRewards.GetAllItemsSynchronous();
  _rewards.fill(CoinsOf(1));
  _rewardWeights.fill(0);
  int32_t spot = 0;
  for (const LuckyDiggingData* first : rows) {
    // Rows without FirstShow serve only as replacements and take no spot themselves.
    if (!first->FirstShow || spot == REWARD_COUNT) continue;
    const LuckyDiggingData& row = RowOrReplacement(*first, rows);
    _rewards[spot] = GenerateRewardItem(row, spot);
    // A negative weight becomes 0, since the search in GetRewardOrder needs sums that don't fall.
    _rewardWeights[spot++] = std::max(row.Weight, 0);
  }
  if (spot < REWARD_COUNT) Log::Error(Format("The lucky dig has rows for only {0} of its spots", {spot}));
}

const LuckyDiggingData& LuckyDigBoard::RowOrReplacement(const LuckyDiggingData& row, const Rows& rows) const {
  if (row.FollowingSlotID.empty() || row.Type != "DogSkin" || !_dogData.IsUnlockedOrPending(row.RewardID)) return row;
  for (const LuckyDiggingData* other : rows)
    if (!other->FirstShow && other->SlotID == row.FollowingSlotID) return *other;
  Log::Error("The lucky dig has no following slot " + row.FollowingSlotID);
  return row;
}

RewardBundleItem LuckyDigBoard::GenerateRewardItem(const LuckyDiggingData& row, int32_t spot) const {
  if (row.Type == "DonationSCM") return CoinsOf(row.Quantity);
  if (row.Type == "HC") return {"HC", row.Quantity, RewardTypes::HC};
  if (row.Type == "Item") return {row.RewardID, row.Quantity, RewardTypes::Item};
  if (row.Type == "BundlePool") return DrawFromBundle(row, spot);
  if (row.Type == "RandomPool") return {row.RewardID, row.Quantity, RewardTypes::RandomPool};
  if (row.Type == "DogSkin") {
    // True only if RowOrReplacement found no following row: the outfit is already the player's, so
    // coins take its place.
    const bool isUnreplaced =
        row.FirstShow && !row.FollowingSlotID.empty() && _dogData.IsUnlockedOrPending(row.RewardID);
    return isUnreplaced ? CoinsOf(1) : RewardBundleItem(row.RewardID, 1, RewardTypes::DogSkin);
  }
  Log::Error("Unhandled reward type: " + row.Type);
  return CoinsOf(1);
}

RewardBundleItem LuckyDigBoard::DrawFromBundle(const LuckyDiggingData& row, int32_t spot) const {
  const auto bundle = _databaseManager.RewardBundles.GetItemSynchronous(row.RewardID);
  if (!bundle) Log::Error("bundle is null for rewardID: " + row.RewardID);
  if (!bundle || bundle->Payload.empty()) return CoinsOf(1);
  const auto size = static_cast<int32_t>(bundle->Payload.size());
  // The spot's own seed picks the same entry each time the board is generated again. The quantity
  // comes from the row, not from the bundle.
  const RewardBundleItem& entry = bundle->Payload[VaultedRandom(SlotParams0 + spot).Next(size)];
  return {entry.ItemID, row.Quantity, entry.RewardType};
}

RewardBundleItem LuckyDigBoard::CoinsOf(int32_t minutes) const {
  return {"SC", _donationCoinManager.GetCoinsForDonationTimeS(ToInt(minutes * 60.0)), RewardTypes::SC};
}

const LuckyDigBoard::Order& LuckyDigBoard::GetRewardOrder() {
  if (_digOrder) return *_digOrder;
  std::array<double, REWARD_COUNT> sums{};
  std::inclusive_scan(_rewardWeights.begin(), _rewardWeights.end(), sums.begin(), std::plus(), 0.0);
  Random random = VaultedRandom(DigOrder);
  for (int32_t& spot : _digOrder.emplace()) {
    // Weights 10, 0, 30, 0, 0, 60 give sums 10, 10, 40, 40, 40, 100: a draw of 9 finds spot 0, 10
    // finds spot 2 and 40 finds spot 5. A weight of 0 is passed over, and if all are 0 the
    // fallback is spot 0.
    const auto found = std::ranges::upper_bound(sums, random.Next(ToInt(sums.back())));
    spot = found == sums.end() ? 0 : static_cast<int32_t>(found - sums.begin());
  }
  return *_digOrder;
}

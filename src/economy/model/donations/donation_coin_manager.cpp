/*
 * Turns time into coins for the donation pool. Live ticks credit whole periods at the online rate;
 * missed time arrives in chunks and is paid by a two-part offline formula, up to MaxAccumMinutes.
 * Both paths go through Credit, which limits the pool, and both move LastAccumTime so that no time
 * is paid twice. _totalOfflineMinutesCalculated carries the place within an absence from one chunk
 * to the next.
 */
#include "economy/model/donations/donation_coin_manager.h"

#include <algorithm>
#include <cmath>

#include "app/state/game_server_data.h"
#include "app/time/tick_manager.h"
#include "app/time/time_manager.h"
#include "content/tables/constants_manager.h"
#include "economy/model/i_reward_manager.h"

namespace {

constexpr float SecondsPerMinute = 60;

float MinutesToEarn(float coins, float perMinute, float most) {
  // The limit applies after the division: 500 coins at 20 a minute take 25 minutes, but give 10 if
  // that is the most.
  return coins > 0 ? std::clamp(coins / perMinute, 0.0f, most) : 0;
}

}  // namespace

DonationCoinManager::DonationCoinManager(Container& container)
    : _constants(container.Get<ConstantsManager>().Donations),
      _gameServerData(container.Get<GameServerData>()),
      _donationData(_gameServerData.DonationData),
      _timeManager(container.Get<TimeManager>()),
      _tickManager(container.Get<TickManager>()),
      _rewardManager(container.Get<IRewardManager>()) {
  _rewardManager.RegisterRewardHandler(*this);
}

void DonationCoinManager::Initialize() {
  // Has to be added before the missed time is replayed, or those chunks earn nothing.
  _tickManager.OnTimeChunkTick.Add<&DonationCoinManager::HandleOnTimeChunkTick>(*this);
  _tickManager.OnTick.Add<&DonationCoinManager::HandleOnTick>(*this);
}

// --- rates

int32_t DonationCoinManager::CollectCooldownS() const { return ToInt(UpdateTickTime()); }
float DonationCoinManager::UpdateTickTime() const { return _constants.DonationTimeBetweenCollection; }

float DonationCoinManager::CalculateGrowingValue() const {
  float value = _constants.DynamicValue;
  // The increment comes before the test, so levels 1 to Level are counted: at level 6, five steps
  // add DynamicValueMultiplier1 and level 5 adds DynamicValueMultiplier2.
  for (int32_t level = 0; level < _gameServerData.SanctuaryData.Level;)
    value += ++level % 5 == 0 ? _constants.DynamicValueMultiplier2 : _constants.DynamicValueMultiplier1;
  return value;
}

float DonationCoinManager::GetOnlineDonationRatePerSecond(bool useBuffs) const {
  const float rate =
      _constants.OnlineMult * (_constants.StaticValue + CalculateGrowingValue()) + _constants.OnlineConst;
  return useBuffs ? rate * (1 + BuffAmount) : rate;
}

int32_t DonationCoinManager::GetCoinsForDonationTimeS(int32_t seconds) const {
  // Leaves buffs out, so a reward measured in time is worth the same whether or not one is
  // running.
  return ToInt(GetOnlineDonationRatePerSecond(false) * static_cast<float>(seconds));
}

float DonationCoinManager::CalculateOnlineEarnings(float minutesOnline) const {
  return Rate() * minutesOnline * SecondsPerMinute;
}

float DonationCoinManager::CalculateOfflineEarningsPartA(float minutesOffline) const {
  return _constants.OfflineGlobalMult * CalculateOnlineEarnings(minutesOffline);
}

float DonationCoinManager::CalculateOfflineEarningsPartB(float minutesOffline, float buffAmount) const {
  const float value = _constants.StaticValue + CalculateGrowingValue();
  const float coins = std::max(minutesOffline, 0.0f) * _constants.OfflineMult * value * SecondsPerMinute;
  // Fractions are cut off before the global factor is applied, so changing the order would change
  // the payout.
  return _constants.OfflineGlobalMult * std::trunc(coins * (1 + buffAmount));
}

// A chunk that begins before the threshold is paid to its end, however long it is.
float DonationCoinManager::GetEarningsForTimeChunk(float minsElapsed, float offlineMinutes) const {
  // With a threshold of 60 minutes, 20 already paid and a chunk of 100, part A pays 40 minutes and
  // part B the other 60.
  const float left = MaxAccumMinutes - offlineMinutes, leftInPartA = OfflinePiecewiseThreshold - offlineMinutes;
  if (left <= 0) return 0;
  if (leftInPartA <= 0) return CalculateOfflineEarningsPartB(std::min(left, minsElapsed), BuffAmount);
  if (minsElapsed <= leftInPartA) return CalculateOfflineEarningsPartA(minsElapsed);
  return CalculateOfflineEarningsPartA(leftInPartA) +
         CalculateOfflineEarningsPartB(minsElapsed - leftInPartA, BuffAmount);
}

float DonationCoinManager::GetOfflineTimeTillFullBankMins() const {
  const float rateA = _constants.OfflineGlobalMult * GetOnlineDonationRatePerSecond(false) * SecondsPerMinute;
  const float rateB = CalculateOfflineEarningsPartB(1, 0);
  const auto space = static_cast<float>(_gameServerData.Currencies.RemainingSCSpace());
  // With space for 1000 coins, a threshold of 60 minutes and rates of 10 and 4 a minute, part A
  // fills 600 in 60 minutes and part B needs 100 more, so the answer is 160.
  const float minutesA = MinutesToEarn(space, rateA, OfflinePiecewiseThreshold);
  const float rest = space - rateA * minutesA;
  if (rest <= 1) return minutesA;
  const float minutesB = MinutesToEarn(rest, rateB, MaxAccumMinutes);
  // A gap of up to one coin counts as full; -1 means that the purse won't fill within the limit.
  return rest - rateB * minutesB <= 1 ? minutesA + minutesB : -1;
}

// --- the pool

// The period that has begun stays pending.
void DonationCoinManager::HandleOnTick() {
  // A live tick ends the absence, so the next one starts in part A again.
  _totalOfflineMinutesCalculated = 0;
  const auto period = static_cast<float>(CollectCooldownS());
  const auto waited = static_cast<float>((_timeManager.GetTime() - _donationData.LastAccumTime).TotalSeconds());
  // With a period of 300 seconds and 730 waited, 600 are credited and 130 stay pending. The test
  // for a positive period also prevents a division by zero.
  if (period > 0 && waited >= period) UpdateCoinsOnline(std::floor(waited / period) * period);
}

void DonationCoinManager::UpdateCoinsOnline(float elapsedSeconds) {
  Credit(CalculateOnlineEarnings(elapsedSeconds / SecondsPerMinute));
  // Moves on by the full time even if Credit had no room for the coins: time spent with a full
  // pool isn't made up later.
  _donationData.LastAccumTime = _donationData.LastAccumTime.DateTime().AddSeconds(elapsedSeconds);
}

void DonationCoinManager::HandleOnTimeChunkTick(DateTime startTime, DateTime endTime) {
  const auto minutes = static_cast<float>((endTime - startTime).TotalMinutes());
  // Needs the minutes before this chunk, so the total is raised afterwards.
  Credit(GetEarningsForTimeChunk(minutes, _totalOfflineMinutesCalculated));
  _totalOfflineMinutesCalculated += minutes;
  _donationData.LastAccumTime = endTime;
}

// The pool holds what fits into the purse and one period's coins more.
void DonationCoinManager::Credit(float coins) {
  // At 2 coins a second, a period of 300 seconds, 1000 free in the purse and 900 in the pool,
  // there is room for 700. If the room is negative, nothing is added and nothing is taken away.
  const float room = Rate() * static_cast<float>(CollectCooldownS()) +
                     static_cast<float>(_gameServerData.Currencies.RemainingSCSpace()) - _donationData.AccumulatedCoins;
  _donationData.AccumulatedCoins += std::max(std::min(coins, room), 0.0f);
}

bool DonationCoinManager::TryHandleReward(const RewardBundleItem& rewardItem,
                                          const std::optional<RewardDisplayParams>& rewardDisplayParams,
                                          const Callback<>& onRewardedCallback) {
  if (rewardItem.RewardType != RewardTypes::DonationSCM) return false;
  // ItemCount is in minutes, so 5 pays for 300 seconds. The coins are given as SC, past the pool
  // and its limit.
  const int32_t coins = GetCoinsForDonationTimeS(ToInt(rewardItem.ItemCount * 60.0));
  _rewardManager.GiveReward(RewardTypes::SC, "SC", coins, rewardDisplayParams, onRewardedCallback);
  return true;
}

#pragma once
#include <cstdint>

#include "economy/model/rewards/i_reward_handler.h"
#include "engine/core/run/container.h"
#include "engine/core/values/date_time.h"

class DonationData;
class GameServerData;
class IRewardManager;
class TickManager;
class TimeManager;
struct DonationConstants;

// Fills the pool of donated coins: by whole periods while the game runs, and at a lower rate for the time that it
// missed. It also pays rewards that are given as minutes of donations. All of it is computed in floats.
//
//   const int32_t coins = _donationCoinManager.GetCoinsForDonationTimeS(minutes * 60);
class DonationCoinManager : public Tracked, public IRewardHandler {
 public:
  static constexpr float OfflinePiecewiseThreshold = 90;  // minutes away that earn the better rate
  static constexpr float MaxAccumMinutes = 1440;          // minutes away that earn anything

  explicit DonationCoinManager(Container& container);
  void Initialize();  // once the game is loaded: from then on the pool fills

  float BuffAmount = 0;  // the share that buffs add to every rate

  float GetOnlineDonationRatePerSecond(bool useBuffs) const;
  float CalculateGrowingValue() const;                      // what the sanctuary's level adds
  int32_t GetCoinsForDonationTimeS(int32_t seconds) const;  // while the game is open, without buffs

  float CalculateOnlineEarnings(float minutesOnline) const;
  float CalculateOfflineEarningsPartA(float minutesOffline) const;                    // up to the threshold
  float CalculateOfflineEarningsPartB(float minutesOffline, float buffAmount) const;  // beyond it
  float GetEarningsForTimeChunk(float minsElapsed, float offlineMinutes) const;       // after so many minutes away
  float GetOfflineTimeTillFullBankMins() const;  // without buffs; -1 when the purse wouldn't get full

  int32_t CollectCooldownS() const;
  int32_t NotOfflinePeriod() const { return CollectCooldownS() / 60; }  // minutes
  float UpdateTickTime() const;                                         // seconds

  bool TryHandleReward(const RewardBundleItem& rewardItem,
                       const std::optional<RewardDisplayParams>& rewardDisplayParams,
                       const Callback<>& onRewardedCallback) override;

 private:
  void HandleOnTick();
  void UpdateCoinsOnline(float elapsedSeconds);
  void HandleOnTimeChunkTick(DateTime startTime, DateTime endTime);
  void Credit(float coins);
  float Rate() const { return GetOnlineDonationRatePerSecond(true); }

  const DonationConstants& _constants;
  GameServerData& _gameServerData;
  DonationData& _donationData;
  TimeManager& _timeManager;
  TickManager& _tickManager;
  IRewardManager& _rewardManager;
  float _totalOfflineMinutesCalculated = 0;  // in the replay under way
};

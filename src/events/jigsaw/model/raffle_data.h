#pragma once
#include <string>
#include <vector>

#include "content/rows/rewards/reward_types.h"
#include "engine/core/data/described.h"
#include "engine/core/values/date_time.h"

// A prize: a small one that can be won again and again, or a big one that sells out.
struct RaffleItem {
  std::string ID;
  int32_t Quantity = 0;
  float WeightValue = 0;
  RewardTypes RewardType = RewardTypes::Unknown;  // stored by its name
  bool Repeatable = false;
  std::string AssociatedPack;            // that sells a big prize while the raffle is active
  bool ConsumeFromOtherSources = false;  // it counts as won however the player comes by it

  void AfterLoad();

 private:
  std::string _itemType;
  DESCRIBE(ID, _itemType, Quantity, WeightValue, Repeatable, AssociatedPack, ConsumeFromOtherSources)
};

struct RaffleTuningData {
  std::vector<RaffleItem> Items;
  bool Disabled = false;
  float WeightInflation = 2;  // each small prize in a row makes the big ones so many times as likely
  int32_t CouponCost = 1;
  int64_t RaffleStartDelay = 0;  // seconds after the player's start of the event

  TimeSpan RaffleStartDelayTimeSpan() const { return TimeSpan::FromSeconds(static_cast<double>(RaffleStartDelay)); }
  DESCRIBE(Items, Disabled, WeightInflation, CouponCost, RaffleStartDelay)
};

struct RaffleSaveData {
  int32_t SmallRewardsInARow = 0;
  std::vector<int32_t> CollectedRewards;  // how often each prize was had
  bool HasOpenedRaffle = false;
  bool HasSeenAttentionBadgeForCurrentState = false;
  DESCRIBE(SmallRewardsInARow, CollectedRewards, HasOpenedRaffle, HasSeenAttentionBadgeForCurrentState)
};

// The raffle's parts of its event's records.
struct RaffleMasterData {
  RaffleSaveData& SaveData;
  const RaffleTuningData& TuningData;
};

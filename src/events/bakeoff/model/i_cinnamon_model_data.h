#pragma once
#include "engine/core/run/event.h"
#include "engine/core/values/values.h"
#include "events/bakeoff/model/cinnamon_bun_tuning_data.h"
#include "events/core/i_event_data_access.h"

// The bake-off as its views read it. A node is a tier of the track, counted from 0.
struct ICinnamonModelData : virtual IRemainingTimeProvider {
  Event<> OnPointsUpdated;
  Event<int32_t> OnRewardClaimed;  // either reward of that tier
  Event<> OnTimedRewardClaimed;    // a delivery

  virtual const ConfigurationDetails& Configuration() const = 0;
  virtual DateTime GetStartTime() const = 0;
  virtual DateTime GetEndTime() const = 0;
  virtual bool IsEventActive() const = 0;
  virtual bool IsStarted() const = 0;  // in this scene
  virtual bool ShowAlert() const = 0;
  virtual bool ZurudePassPurchased() const = 0;

  virtual int32_t EventPoints() const = 0;
  virtual float FractionOfTimeElapsed() const = 0;  // how far Tobin has come
  virtual const std::vector<EventRewardTier>& Rewards() const = 0;
  virtual int32_t CurrentNode() const = 0;           // the first that isn't reached, or else the last
  virtual int32_t HighestCompletedNode() const = 0;  // -1 before the first
  virtual int32_t FirstUnclaimedNode() const = 0;    // or else the last
  virtual float ProgressToNextNode() const = 0;      // 0 when all are reached
  virtual bool AllRewardsCompleted() const = 0;

  virtual bool IsRewardClaimed(int32_t tier) const = 0;
  virtual bool IsBonusRewardClaimed(int32_t tier) const = 0;
  virtual bool HasUnclaimedRewards() const = 0;
  // Reached or not. The reward rises from the position, unless that is zero.
  virtual bool ClaimReward(int32_t tier, Vector3 positionOverride, bool supressChests) = 0;

  virtual TimeSpan TimeTillNextDelivery() const = 0;  // negative when it is overdue
  virtual int32_t NextDeliveryAmount() const = 0;
  virtual void ClaimCinnamon() = 0;  // if it is due
};

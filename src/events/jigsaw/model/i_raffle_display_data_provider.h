#pragma once
#include "content/rows/rewards/reward_bundle_item.h"
#include "engine/core/run/event.h"

// The raffle as its window reads it. A prize is known by its place in the tuning.
struct IRaffleDisplayDataProvider {
  virtual ~IRaffleDisplayDataProvider() = default;

  Event<int32_t, bool> OnSoldoutUpdated;
  Event<int32_t, const RewardBundleItem&> OnItemUpdated;  // for a raffle whose prizes change
  Event<int32_t, const RewardBundleItem&> OnItemRaffled;

  virtual int32_t GetItemCount() const = 0;
  virtual RewardBundleItem GetItem(int32_t index) const = 0;
  virtual bool GetItemSoldout(int32_t index) const = 0;
  virtual float GetRaffleCost(int32_t raffleCount) const = 0;
  virtual bool CanAffordRaffle(int32_t raffleCount) const = 0;
};

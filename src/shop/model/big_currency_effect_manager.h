#pragma once
#include <cstdint>

#include "content/rows/rewards/reward_types.h"
#include "engine/core/run/event.h"
#include "engine/core/values/values.h"

// Lets coins or gems fly from a place in the world into their counter. It is a show only: it pays nothing.
//
//   _bigCurrencyEffectManager.TriggerHCEffect(button.Position(), pack.Currency);
class BigCurrencyEffectManager {
 public:
  Event<RewardTypes, Vector3, int32_t> OnEffectRequested;

  void TriggerEffect(RewardTypes type, Vector3 position, int32_t count) const {
    OnEffectRequested(type, position, count);
  }
  void TriggerHCEffect(Vector3 position, int32_t count) const { TriggerEffect(RewardTypes::HC, position, count); }
  void TriggerSCEffect(Vector3 position, int32_t count) const { TriggerEffect(RewardTypes::SC, position, count); }
};

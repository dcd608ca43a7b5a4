#pragma once
#include <cstdint>

#include "app/state/data_bucket_base.h"
#include "utility/serializable/serializable_date_time.h"

// The player's live streams.
struct LiveStreamData : DataBucketBase {
  bool LoadTutorialScene = false;  // the next stream is the tutorial's
  float PreviousPowerLevel = 0;
  float TotalCollectedLoyalty = 0;             // towards the power level
  SerializableDateTime FirstDoubleInCooldown;  // rewards can be doubled so many times from then on
  int32_t DoublesInCooldown = 0;
  bool DoSanityCheckXP = false;  // once in this run

  void Clear() override;
  DESCRIBE(LoadTutorialScene, PreviousPowerLevel, TotalCollectedLoyalty, FirstDoubleInCooldown, DoublesInCooldown)
};

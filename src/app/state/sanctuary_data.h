#pragma once
#include "app/state/data_bucket_base.h"
#include "utility/observable/observable_object.h"
#include "utility/serializable/serializable_date_time.h"

// The sanctuary's level, and what the player was asked once.
struct SanctuaryData : DataBucketBase {
  ObservableInt Level = 1;
  ObservableInt LevelXP;  // towards the next level
  bool Reviewed = false;
  SerializableDateTime LastPromptTime = DateTime::MinValue();  // for a review
  bool BetaRewarded = false;

  void Clear() override;
  DESCRIBE(Level, LevelXP, Reviewed, LastPromptTime, BetaRewarded)
};

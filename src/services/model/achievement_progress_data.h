#pragma once
#include "app/state/data_bucket_base.h"
#include "utility/observable/observable_list_item_count.h"

// How often each thing has happened that achievements count.
struct AchievementProgressData : DataBucketBase {
  ObservableListItemCount AchievementEventProgress;  // by interaction event

  void Clear() override { AchievementEventProgress.Clear(); }
  DESCRIBE(AchievementEventProgress)
};

#pragma once
#include <cstdint>

#include "app/state/data_bucket_base.h"
#include "utility/observable/observable_list_item_count.h"

// What the player has seen of the news, and what visiting a link has paid already.
struct SeenNewsData : DataBucketBase {
  int32_t LastSeenNewsID = 0;
  ObservableListItemCount LinkIncentiveGivenStates, NewsIncentiveGivenStates;

  void Clear() override;
  DESCRIBE(LastSeenNewsID, LinkIncentiveGivenStates, NewsIncentiveGivenStates)
};

#pragma once
#include "content/rows/dogs/dog_yarn.h"
#include "content/rows/rewards/reward_bundle_item.h"
#include "events/jigsaw/model/raffle_data.h"
#include "events/jigsaw/model/todos/event_todo_list_config.h"
#include "shop/model/events/shared_shop_override_tuning_data.h"

// A story that comes with one of the jigsaw's rewards.
struct RewardYarn : DogYarn {
  int32_t RewardIndex = 0;
  DESCRIBE_MORE(DogYarn, RewardIndex)
};

struct JigsawTuningData {
  int32_t Priority = 0;
  std::vector<RewardBundleItem> CollectionRewards;  // in place of the scene's, if there is one for each cell
  std::vector<RewardYarn> YarnLookupForRewardIndex;
  DESCRIBE(Priority, CollectionRewards, YarnLookupForRewardIndex)
};

struct JigsawAndRaffleTuningData : SharedShopOverrideTuningData {
  ::JigsawTuningData JigsawTuningData;
  ::RaffleTuningData RaffleTuningData;
  EventTodoListConfig EventTodoListTuningData;
  DESCRIBE_MORE(SharedShopOverrideTuningData, JigsawTuningData, RaffleTuningData, EventTodoListTuningData)
};

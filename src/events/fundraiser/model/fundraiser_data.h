#pragma once
#include <string>
#include <vector>

#include "content/rows/rewards/reward_types.h"
#include "events/core/lt_event_saved_state.h"

struct FundraiserGoalDefinition {
  int32_t PublicCounterTarget = 0;  // also what the save knows it by
  RewardTypes RewardType = RewardTypes::Unknown;
  std::string RewardID;
  int32_t RewardCount = 0;
  DESCRIBE(PublicCounterTarget, RewardType, RewardID, RewardCount)
};

struct FundraiserEventTuningData {
  int32_t Priority = 0;  // the board goes by the event's own
  DESCRIBE(Priority)
};

struct FundraiserEventSaveData : LTEventSavedState {
  std::vector<int32_t> CollectedGoals;
  bool FirstOpenComplete = false;
  DESCRIBE_MORE(LTEventSavedState, CollectedGoals, FirstOpenComplete)
};

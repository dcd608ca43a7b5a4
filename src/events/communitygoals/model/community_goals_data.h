#pragma once
#include <string>
#include <vector>

#include "content/rows/rewards/reward_types.h"
#include "engine/scene/files/references.h"
#include "events/core/lt_event_saved_state.h"

struct CommunityGoalDefinition {
  static constexpr std::string_view ShareLink = "SHARE";

  std::string PublicCounterID;  // also what the save knows it by
  int32_t PublicCounterTarget = 0;
  int32_t PublicCounterCurrentValue = 0;  // as last read
  std::string GoalTitle;                  // a key
  std::string LinkURL;                    // a page, or ShareLink for a goal that counts shared pictures
  SpriteRef LinkSprite, ImageSprite;
  RewardTypes RewardType = RewardTypes::Unknown;
  std::string RewardID;
  int32_t RewardCount = 0;

  bool IsReached() const { return PublicCounterCurrentValue >= PublicCounterTarget; }
  DESCRIBE(PublicCounterID, PublicCounterTarget, GoalTitle, LinkURL, LinkSprite, ImageSprite, RewardType, RewardID,
           RewardCount)
};

struct CommunityGoalsEventTuningData {
  int32_t Priority = 0;  // the board goes by the event's own
  DESCRIBE(Priority)
};

struct CommunityGoalsEventSaveData : LTEventSavedState {
  std::vector<std::string> CollectedGoals;
  bool FirstOpenComplete = false;
  DESCRIBE_MORE(LTEventSavedState, CollectedGoals, FirstOpenComplete)
};

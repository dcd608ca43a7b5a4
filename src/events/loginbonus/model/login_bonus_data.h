/*
 * Pairs the tuning of a login bonus with the player's progress through it: DaysCollected in the
 * save points into Rewards in the tuning.
 */
#pragma once
#include <string>
#include <vector>

#include "content/rows/rewards/reward_bundle_item.h"
#include "events/core/lt_event_saved_state.h"
#include "utility/serializable/serializable_date_time.h"

struct LoginBonusTuningData {
  std::string StartGuidanceID, AfterFirstGuidanceID, AfterLastGuidanceID;  // guides, or none
  std::vector<RewardBundleItem> Rewards;                                   // one a day
  DESCRIBE(StartGuidanceID, AfterFirstGuidanceID, AfterLastGuidanceID, Rewards)
};

struct LoginBonusSaveData : LTEventSavedState {
  // The least possible date, so a new save looks older than any real claim.
  SerializableDateTime LastCollectTime{DateTime::MinValue()};
  int32_t DaysCollected = 0;  // and so the index of the next
  bool OpenedMenu = false;
  DESCRIBE_MORE(LTEventSavedState, LastCollectTime, DaysCollected, OpenedMenu)
};

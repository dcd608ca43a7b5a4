#pragma once
#include <deque>

#include "events/common/model/event_story_memory.h"
#include "events/common/model/festive_event_saved_state.h"

struct CinnamonBunSaveData : FestiveEventSavedState, EventStoryMemory {
  int32_t EventPoints = 0;
  // One for each tier. A fallback stands in for an outfit that the player had when the run began.
  std::deque<bool> ClaimedRewards, ClaimedBonusRewards, RewardTiersToFallback, BonusRewardTiersToFallback;
  bool OpenedMenu = false;                                       // the introduction was heard to its end
  bool PassPopupEndEvent = false, PassPopupMiddleEvent = false;  // these offers were made
  SerializableDateTime LastDeliveryClaimedAt;
  bool ZurudePassPurchased = false;
  int32_t DeliveredSequence = 0;

  // clang-format off
  DESCRIBE_MORE_AS(FestiveEventSavedState,
      "_eventPoints", EventPoints, "_claimedRewards", ClaimedRewards,
      "_rewardTiersToFallback", RewardTiersToFallback, "_bonusRewardTiersToFallback", BonusRewardTiersToFallback,
      "_claimedBonusRewards", ClaimedBonusRewards, "OpenedMenu", OpenedMenu, "PassPopupEndEvent", PassPopupEndEvent,
      "PassPopupMiddleEvent", PassPopupMiddleEvent, "LastDeliveryClaimedAt", LastDeliveryClaimedAt,
      "ZurudePassPurchased", ZurudePassPurchased, "DeliveredSequence", DeliveredSequence,
      "_yarnVariables", _yarnVariables, "_playedYarns", _playedYarns)
  // clang-format on
};

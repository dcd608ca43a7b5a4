#pragma once
#include <algorithm>
#include <deque>
#include <string>
#include <vector>

#include "events/core/lt_event_saved_state.h"
#include "stories/model/i_event_yarn_saved_state.h"
#include "utility/serializable/serializable_date_time.h"
#include "utility/serializable/serializable_dictionary.h"

struct CinnamonBunSaveData : LTEventSavedState, IEventYarnSavedState {
  SerializableDateTime PlayerStartEventTime;
  int32_t EventPoints = 0;
  // One for each tier. A fallback stands in for an outfit that the player had when the run began.
  std::deque<bool> ClaimedRewards, ClaimedBonusRewards, RewardTiersToFallback, BonusRewardTiersToFallback;
  bool OpenedMenu = false;                                       // the introduction was heard to its end
  bool PassPopupEndEvent = false, PassPopupMiddleEvent = false;  // these offers were made
  SerializableDateTime LastDeliveryClaimedAt;
  bool ZurudePassPurchased = false;
  int32_t DeliveredSequence = 0;

  std::string GetYarnValue(std::string_view name) const override { return _yarnVariables.GetValue(name).value_or(""); }
  void SetYarnValue(std::string_view name, std::string value) override {
    _yarnVariables.SetValue(name, std::move(value));
  }
  void ResetYarnToDefaults() override {}
  std::vector<std::string> GetAllYarnKeys() const override {
    std::vector<std::string> keys;
    for (const auto& variable : _yarnVariables) keys.push_back(variable.K);
    return keys;
  }
  bool IsYarnCompleted(std::string_view node) const override { return std::ranges::count(_playedYarns, node) > 0; }
  void SetCompletedPlayed(std::string_view node) override {
    if (!IsYarnCompleted(node)) _playedYarns.emplace_back(node);
  }

 private:
  SerializableStringDictionary _yarnVariables;
  std::vector<std::string> _playedYarns;
  // clang-format off
  DESCRIBE_MORE_AS(LTEventSavedState,
      "PlayerStartEventTime", PlayerStartEventTime, "_eventPoints", EventPoints, "_claimedRewards", ClaimedRewards,
      "_rewardTiersToFallback", RewardTiersToFallback, "_bonusRewardTiersToFallback", BonusRewardTiersToFallback,
      "_claimedBonusRewards", ClaimedBonusRewards, "OpenedMenu", OpenedMenu, "PassPopupEndEvent", PassPopupEndEvent,
      "PassPopupMiddleEvent", PassPopupMiddleEvent, "LastDeliveryClaimedAt", LastDeliveryClaimedAt,
      "ZurudePassPurchased", ZurudePassPurchased, "DeliveredSequence", DeliveredSequence,
      "_yarnVariables", _yarnVariables, "_playedYarns", _playedYarns)
  // clang-format on
};

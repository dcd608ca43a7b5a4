#pragma once
#include <vector>

#include "content/rows/rewards/reward_bundle_item.h"
#include "engine/core/values/date_time.h"
#include "engine/core/values/values.h"
#include "events/noticeboard/view/interfaces/i_notice_board_view.h"

// The calendar of the login bonus. Days count from 0.
struct ILoginBonusPanelView : virtual INoticeBoardWindowView {
  using Factory = std::function<Handle<ILoginBonusPanelView>()>;

  Event<int32_t> OnRequestCollectReward;  // once in a claim's sequence, when the reward is to be given
  Event<> OnRewardSequenceFinished;

  virtual void PopulateRewardDisplays(const std::vector<RewardBundleItem>& rewards) = 0;
  virtual void SetEndTime(DateTime endTime) = 0;
  virtual void SetRewardsClaimed(int32_t count) = 0;
  virtual Vector3 GetRewardPosition(int32_t index) const = 0;
  virtual void RunClaimRewardSequence(int32_t index) = 0;
};

#pragma once
#include "livestream/view/summary/live_stream_level_up_stub.h"
#include "livestream/view/summary/live_stream_level_up_view.h"
#include "livestream/view/summary/live_stream_reward_stub.h"

// The templates of which the summary makes its prizes and its level-up panel.
class ViewInstaller_SummaryView : public Installer {
 public:
  void Install(Container& container) override {
    LiveStreamLevelUpView::Factory::Bind(container, _levelUpView);
    LiveStreamLevelUpStub::Factory::Bind(container, _levelUpStub);
    LiveStreamRewardStub::Factory::Bind(container, _rewardStub);
  }

 private:
  Template _levelUpView, _levelUpStub, _rewardStub;
  DESCRIBE(_levelUpView, _levelUpStub, _rewardStub)
};

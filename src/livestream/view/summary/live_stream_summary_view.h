#pragma once
#include <vector>

#include "engine/scene/layout/rect_transform.h"
#include "livestream/view/interfaces/i_live_stream_summary_view.h"
#include "livestream/view/summary/live_stream_level_up_view.h"
#include "livestream/view/summary/live_stream_reward_panel_view.h"
#include "livestream/view/summary/live_stream_summary_panel_view.h"
#include "profile/view/faces/avatar_display_view.h"
#include "ui/popups/popup_base_view.h"

// What follows a stream, as a column of panels that slides up by one screen at a time: the score, the prizes, and
// after a won boss stream the next level.
class LiveStreamSummaryView : public PopupBaseView, public virtual ILiveStreamSummaryView {
 public:
  void SetParams(const LiveStreamResult& result, const std::vector<RewardedThread>& rewards, bool canDouble) override;
  void SetRewardsDoubled(bool doubled) override { _rewardPanel->SetRewardsDoubled(doubled); }

  void OnStart() override;
  void OnLateUpdate() override;

 private:
  void ShowPeople();
  void HookPanels();
  void HandleClaim(const std::vector<InventoryItem>& items);
  void NextPanel();

  Handle<RectTransform> _content, _summaryPanelRect, _rewardPanelRect;
  Handle<Object> _characterPortraits;
  Template _portrait;
  Handle<AvatarDisplayView> _avatar;
  Handle<Label> _name;
  Handle<LiveStreamSummaryPanelView> _summaryPanel;
  Handle<LiveStreamRewardPanelView> _rewardPanel;

  Handle<LiveStreamLevelUpView> _levelUpPanel;
  std::vector<InventoryItem> _rewardItems;  // claimed, and kept while the level-up panel shows
  int32_t _panelIndex = 0;
  float _panelsPassed = 0;  // on the way to the index
  DESCRIBE_MORE(PopupBaseView, _content, _summaryPanelRect, _rewardPanelRect, _characterPortraits, _portrait, _avatar,
                _name, _summaryPanel, _rewardPanel)
};

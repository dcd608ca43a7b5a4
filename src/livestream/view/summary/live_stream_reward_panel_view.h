#pragma once
#include <vector>

#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/files/references.h"
#include "livestream/model/play/live_stream_result.h"
#include "ui/buttons/button_view.h"
#include "ui/elements/localised_text.h"

// The summary's second panel: the prizes, pale when the stream was lost. Of a choice the tile in the middle is taken.
class LiveStreamRewardPanelView : public Component {
 public:
  Event<const std::vector<InventoryItem>&> OnCloseRequested;  // with a stack for each prize
  Event<> OnDoubleRewardsRequested, OnTryAgainRequested;

  void SetParams(const LiveStreamResult& result, const std::vector<RewardedThread>& rewards, bool canDouble);
  void SetRewardsDoubled(bool doubled);

  void OnCreate() override;

 private:
  void AddChoice(const RewardedThread& thread, std::size_t index);
  void ShowOutcome(bool isWon, bool canDouble);

  Handle<Object> spawnNormalIn, spawnPlayerSelectIn;
  Handle<LocalisedText> _titleText;
  Handle<AlphaGroup> _rewardContent;
  Handle<ButtonView> _claimButton, _tryAgainButton, _doubleButton, _closeButton;
  Template _carousel;
  Actions _onDoubledEvent, StreamFailedDisplayed;

  std::vector<InventoryItem> _selected;
  DESCRIBE(spawnNormalIn, spawnPlayerSelectIn, _titleText, _rewardContent, _claimButton, _tryAgainButton, _doubleButton,
           _closeButton, _carousel, _onDoubledEvent, StreamFailedDisplayed)
};

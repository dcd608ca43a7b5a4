#pragma once
#include "economy/view/big_rewards/reward_card_panel.h"
#include "engine/core/run/event.h"

// One card at a time: each skip sends it off and brings the next, and the one after the last completes the showing.
class RewardBigOneByOneView : public RewardCardPanel {
 public:
  Event<> OnShowingComplete;

  void ShowItems(const Rewards& items);
  void OnSingleSkipRequested();

 protected:
  void StartPlayback();
  virtual void PlayCardSound() const;

 private:
  void ShowNext();

  Handle<RewardCardView> _spentItem, _currentItem;
  std::size_t _index = 0;
  DESCRIBE()
};

// The same for rows of tables, and silent:
//
//   _panel->QueueItem(treat, 4, 2);
//   _panel->StartPlayback();
// Nothing in the game uses it yet.
class RewardBigOneByOneCompleteView : public RewardBigOneByOneView {
 public:
  using RewardBigOneByOneView::QueueItem, RewardBigOneByOneView::QueueUnlock, RewardBigOneByOneView::StartPlayback;

 private:
  void PlayCardSound() const override {}
  DESCRIBE()
};

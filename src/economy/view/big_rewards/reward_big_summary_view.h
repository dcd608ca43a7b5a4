#pragma once
#include "economy/view/big_rewards/reward_card_panel.h"
#include "engine/core/run/event.h"
#include "engine/core/run/task.h"

// All cards side by side, as many as its rows hold. A skip hurries those that are still coming in, or else finishes
// it, once.
class RewardBigSummaryView : public RewardCardPanel {
 public:
  bool AnimatingIn = false;
  Event<> OnFinished;

  void ShowItems(const Rewards& items);
  virtual void OnSkipRequested();
  void SkipAnimations();

 protected:
  void StartPlayback();

 private:
  Task AnimateIn();
  void ShowNextCard() { _cards[_cardsShown++]->Play("SummaryInAnimation"); }

  int32_t _maxPerRow = 3;
  float _timeBetweenCards = 0.1f;
  std::vector<Handle<Object>> _gridRows;

  std::vector<Handle<RewardCardView>> _cards;
  std::size_t _cardsShown = 0;
  TaskRun _animateRoutine;
  bool _finished = false;
  DESCRIBE(AnimatingIn, _maxPerRow, _timeBetweenCards, _gridRows)
};

// The same for rows of tables; every skip after the cards are in finishes it.
//
//   _panel->QueueUnlock(sofa);
//   _panel->StartPlayback();
// Nothing in the game uses it yet.
class RewardBigSummaryCompleteView : public RewardBigSummaryView {
 public:
  using RewardBigSummaryView::QueueItem, RewardBigSummaryView::QueueUnlock, RewardBigSummaryView::StartPlayback;

  void OnSkipRequested() override { AnimatingIn ? SkipAnimations() : OnFinished(); }

 private:
  DESCRIBE_MORE(RewardBigSummaryView)
};

/*
 * Fills a grid with cards scaled to nothing and reveals them one by one in a coroutine; a skip
 * while they appear reveals the rest at once, and the next one finishes.
 */
#include "economy/view/big_rewards/reward_big_summary_view.h"

#include <algorithm>

namespace {

constexpr float HurriedSpeed = 10;

}  // namespace

void RewardBigSummaryView::ShowItems(const Rewards& items) {
  SetItems(items);
  StartPlayback();
}

void RewardBigSummaryView::StartPlayback() {
  _animateRoutine.Stop();
  _cards.clear();
  _cardsShown = 0;
  for (const Handle<Object>& row : _gridRows) {
    row->DestroyChildren();
    // With _maxPerRow 3 and five items, the rows take 3 and 2 cards, and a third row is switched
    // off.
    row->SetActive(_cards.size() < ItemCount());
    for (int32_t place = 0; place < _maxPerRow && _cards.size() < ItemCount(); ++place) {
      _cards.emplace_back(&CreateCard(_cards.size(), *row));
      _cards.back()->Owner().SetLocalScale(0);
    }
  }
  _animateRoutine = Start(AnimateIn());
}

Task RewardBigSummaryView::AnimateIn() {
  while (_cardsShown < _cards.size()) {
    ShowNextCard();
    co_await Seconds(_timeBetweenCards);
  }
  AnimatingIn = false;
}

void RewardBigSummaryView::OnSkipRequested() {
  // Only the first skip after the cards are in calls OnFinished; later ones just hurry the cards.
  if (AnimatingIn || std::exchange(_finished, true)) return SkipAnimations();
  OnFinished();
}

void RewardBigSummaryView::SkipAnimations() {
  _animateRoutine.Stop();
  while (_cardsShown < _cards.size()) ShowNextCard();
  for (const Handle<RewardCardView>& card : _cards) card->SetAnimationSpeed(HurriedSpeed);
  AnimatingIn = false;
}

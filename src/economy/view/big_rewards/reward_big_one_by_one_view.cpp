/*
 * Plays reward cards one at a time: StartPlayback and each skip end in ShowNext, which brings the
 * next card or, past the last one or with no items, completes the showing.
 */
#include "economy/view/big_rewards/reward_big_one_by_one_view.h"

#include "app/audio/i_audio_interface.h"
#include "engine/core/run/container.h"

void RewardBigOneByOneView::ShowItems(const Rewards& items) {
  SetItems(items);
  StartPlayback();
}

void RewardBigOneByOneView::StartPlayback() {
  for (const Handle<RewardCardView>& card : {_spentItem, _currentItem})
    if (card) card->Owner().Destroy();
  _index = 0;
  ShowNext();
}

void RewardBigOneByOneView::ShowNext() {
  if (_index >= ItemCount()) return OnShowingComplete();
  _currentItem = &CreateCard(_index++, Owner());
  _currentItem->Play("OneByOneAnimation");
  PlayCardSound();
}

void RewardBigOneByOneView::PlayCardSound() const {
  Owner().GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/Rewards/RewardItem");
}

void RewardBigOneByOneView::OnSingleSkipRequested() {
  // The card sent off by the previous skip goes now, so quick skips don't pile up leaving cards.
  if (_spentItem) _spentItem->Owner().Destroy();
  _spentItem = std::exchange(_currentItem, nullptr);
  if (_spentItem) _spentItem->Play("OneByOneOutAnimation");
  ShowNext();
}

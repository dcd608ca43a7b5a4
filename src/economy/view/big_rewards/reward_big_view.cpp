/*
 * Runs the reward popup as a state machine, in which the meaning of a tap depends on
 * _currentState. SetRewards puts it at INIT and asks for the rig; taps, the end of the parcel's
 * animation and the events of the two card panels carry it on through OPENING, ONE_BY_ONE and
 * SUMMARY. Both panels are given the same _toShow, and the end of the summary fires
 * OnCloseRequested.
 */
#include "economy/view/big_rewards/reward_big_view.h"

#include "app/audio/i_audio_interface.h"
#include "engine/core/log/log.h"
#include "engine/motion/clip_player.h"
#include "ui/buttons/button_view.h"

void RewardBigView::Initialise(Container& container) {
  _audioInterface = &container.Get<IAudioInterface>();
  _background->OnButtonTap.Add(*this, [this](auto&) { OnBackgroundTapped(); });
  _bigRewardOneByOne->OnShowingComplete.Add<&RewardBigView::HandleOneByOneComplete>(*this);
  _bigRewardSummary->OnFinished.Add<&RewardBigView::HandleSummaryComplete>(*this);
}

void RewardBigView::SetRewards(Rewards rewardParams, const RewardDisplayParams& rewardDisplayParams) {
  _rewardDisplayParams = rewardDisplayParams;
  SetToShow(std::move(rewardParams));
}

void RewardBigView::SetToShow(Rewards rewardParams) {
  _toShow = std::move(rewardParams);
  _currentState = State::INIT;
  // An opening still running from earlier rewards would reach GoToIdle by itself and start the
  // cards while the state says INIT.
  _opening.Stop();
  _bigRewardOneByOne->Owner().SetActive(false);
  _bigRewardSummary->Owner().SetActive(false);
  LoadSpineAsset();
}

void RewardBigView::LoadSpineAsset() {
  if (std::exchange(_isRigAskedFor, true)) return;
  // Must be set before Load: a look without a rig answers inside that call, and a lock set
  // afterwards would keep AnimateParcel waiting.
  _asyncSpineLoadingLock = true;
  _rig->Load(_rewardDisplayParams, {*this, [this](bool isThere) { HandleRigLoaded(isThere); }});
}

// A quick player may be among the cards by now.
void RewardBigView::HandleRigLoaded(bool isThere) {
  if (!isThere) return;
  _asyncSpineLoadingLock = false;
  // Relies on the order of State: INIT and OPENING come before the states with cards.
  if (_currentState <= State::OPENING)
    _rig->Play("Closed", Repeat::Once);
  else
    _rig->Play("Open_Idle", Repeat::Loop);
}

void RewardBigView::OnBackgroundTapped() {
  _audioInterface->PlayOneShot("event:/SFX/UI/NextLine");
  switch (_currentState) {
    case State::INIT:
      return PlayInitial();
    case State::OPENING:
      return GoToIdle();
    case State::ONE_BY_ONE:
      return _bigRewardOneByOne->OnSingleSkipRequested();
    case State::SUMMARY:
      return _bigRewardSummary->OnSkipRequested();
  }
}

void RewardBigView::PlayInitial() {
  if (_currentState != State::INIT) return;
  _currentState = State::OPENING;
  _opening = Start(AnimateParcel());
}

Task RewardBigView::AnimateParcel() {
  while (_asyncSpineLoadingLock) co_await NextFrame();
  _audioInterface->PlayOneShot("event:/SFX/Rewards/ReceiveDonationPackage");
  if (const auto opening = _rig->Play("Open", Repeat::Once)) co_await opening->End();
  GoToIdle();
}

void RewardBigView::GoToIdle() {
  // After an early tap AnimateParcel is still waiting, and would come here a second time at its
  // end.
  _opening.Stop();
  _rig->Play("Open_Idle", Repeat::Loop);
  _rigHolder->PlayFirst();
  PlayOneByOne();
}

void RewardBigView::PlayOneByOne() {
  _currentState = State::ONE_BY_ONE;
  _bigRewardOneByOne->Owner().SetActive(true);
  _bigRewardOneByOne->ShowItems(_toShow);
}

void RewardBigView::HandleOneByOneComplete() {
  _currentState = State::SUMMARY;
  _bigRewardOneByOne->Owner().SetActive(false);
  _bigRewardSummary->Owner().SetActive(true);
  _bigRewardSummary->ShowItems(_toShow);
}

void RewardBigView::HandleSummaryComplete() {
  Log::Plain("#BIGREWARD# Closing");
  OnCloseRequested();
}

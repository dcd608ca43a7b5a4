#pragma once
#include "economy/model/rewards/reward_display_params.h"
#include "economy/view/big_rewards/reward_big_one_by_one_view.h"
#include "economy/view/big_rewards/reward_big_summary_view.h"
#include "economy/view/big_rewards/reward_rig_view.h"
#include "economy/view/interfaces/i_reward_big_view.h"
#include "ui/popups/popup_base_view.h"

struct IAudioInterface;

// An opening, led on by taps anywhere: the parcel waits, springs open, gives up its cards one by one, and at last they
// all lie side by side. No tap is too early for it.
class RewardBigView : public PopupBaseView, public virtual IRewardBigView {
 public:
  enum class State : int32_t { INIT, OPENING, ONE_BY_ONE, SUMMARY };

  void SetRewards(Rewards rewardParams, const RewardDisplayParams& rewardDisplayParams) override;
  void SetToShow(Rewards rewardParams);  // others, out of the same parcel
  void AdWatched() override {}           // it offers no free double

  void OnBackgroundTapped();
  void PlayInitial();
  State CurrentState() const { return _currentState; }

  void Initialise(Container& container) override;

 private:
  void LoadSpineAsset();
  void HandleRigLoaded(bool isThere);
  Task AnimateParcel();
  void GoToIdle();
  void PlayOneByOne();
  void HandleOneByOneComplete();
  void HandleSummaryComplete();

  Handle<ButtonView> _background;
  Handle<RewardRigView> _rig;
  Handle<ClipPlayer> _rigHolder;  // makes room for the cards
  Handle<RewardBigOneByOneView> _bigRewardOneByOne;
  Handle<RewardBigSummaryView> _bigRewardSummary;

  Maybe<IAudioInterface> _audioInterface;
  State _currentState = State::INIT;
  Rewards _toShow;
  RewardDisplayParams _rewardDisplayParams;
  TaskRun _opening;
  bool _isRigAskedFor = false, _asyncSpineLoadingLock = false;
  DESCRIBE_MORE(PopupBaseView, _background, _rig, _rigHolder, _bigRewardOneByOne, _bigRewardSummary)
};

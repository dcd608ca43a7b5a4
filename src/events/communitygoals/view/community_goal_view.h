/*
 * Declares the view of a single goal, which its owner fills once with SetGoal and then drives
 * through the interface. Taps and the end of the collection go back out through the interface's
 * events.
 */
#pragma once
#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/progress_bar.h"
#include "events/communitygoals/model/community_goals_data.h"
#include "events/communitygoals/view/interfaces/i_community_goal_view.h"
#include "ui/buttons/button_view.h"
#include "ui/elements/localised_text.h"
#include "ui/slots/item_slot.h"

// One goal: what it asks, how far everybody has come, and its reward.
class CommunityGoalView : public Component, public virtual ICommunityGoalView {
 public:
  using Factory = std::function<Handle<CommunityGoalView>()>;

  static std::string ShortNumber(int32_t value);  // 999, 1.3K, 2M

  void SetGoal(const CommunityGoalDefinition& goal);
  void UpdateGoal(const CommunityGoalDefinition& goal) override;
  // Returns at once while the motion runs on; OnAnimationFinished tells when it is over.
  void SetCollected() override { Start(PlayCollected()); }

  void OnCreate() override;

 private:
  void ShowCollectedLook(bool isReached);
  Task PlayCollected();

  Handle<LocalisedText> _titleText;
  Handle<Label> _amountText;
  Handle<ItemSlot> _rewardSlot;
  Handle<ButtonView> _linkButton, _infoButton;
  Handle<ProgressBar> _progressBar;
  Handle<Object> _tick, _collectedStamp, _redeemedCover, _trophy;

  // A copy from SetGoal, which the buttons read when tapped. UpdateGoal leaves it alone, so its
  // count stays as it was then.
  CommunityGoalDefinition _goal;
  DESCRIBE(_titleText, _amountText, _rewardSlot, _linkButton, _infoButton, _progressBar, _tick, _collectedStamp,
           _redeemedCover, _trophy)
};

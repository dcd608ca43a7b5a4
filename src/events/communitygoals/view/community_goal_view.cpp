/*
 * Shows one goal and plays its collection. SetGoal fills in the fixed parts and comes first, since
 * both buttons act on the goal it stores. UpdateGoal moves the bar and then settles the look,
 * while PlayCollected ends by announcing where the reward is.
 */
#include "events/communitygoals/view/community_goal_view.h"

#include "content/texts/shown_number.h"
#include "events/common/view/goal_motions.h"
#include "ui/info/info_popup_request_bus.h"

std::string CommunityGoalView::ShortNumber(int32_t value) {
  if (value > 999'999) return ShownNumber(value / 1e6, "0.#") + "M";
  return value < 1000 ? ShownNumber(value) : ShownNumber(value / 1e3, "0.#") + "K";
}

void CommunityGoalView::OnCreate() {
  _linkButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnLinkButtonTapped(_goal); });
  _infoButton->OnButtonTap.Add(*this, [this](IButtonView&) {
    GetContainer().Get<InfoPopupRequestBus>().ShowInfoPopup(_goal.RewardID, _goal.RewardType);
  });
}

void CommunityGoalView::SetGoal(const CommunityGoalDefinition& goal) {
  _goal = goal;
  _titleText->SetKeyAndUpdate(goal.GoalTitle);
  _amountText->SetText(ShortNumber(goal.PublicCounterTarget));
  _rewardSlot->SetItemInformation(goal.RewardID, goal.RewardType, goal.RewardCount, {}, true);
  _linkButton->SetChildIconSprite(goal.LinkSprite);
}

void CommunityGoalView::UpdateGoal(const CommunityGoalDefinition& goal) {
  // A target of 0 would count as reached at a count of 0, so such a goal keeps its bar and look.
  if (goal.PublicCounterTarget <= 0) return;
  // The look waits for the bar; isReached is copied because the goal may be gone by then.
  GoalMotions::Fill(*_progressBar, goal.PublicCounterCurrentValue, goal.PublicCounterTarget)
      .Then({*this, [this, isReached = goal.IsReached()] { ShowCollectedLook(isReached); }});
}

void CommunityGoalView::ShowCollectedLook(bool isReached) {
  for (const Handle<Object>& part : {_tick, _collectedStamp, _redeemedCover}) part->SetActive(isReached);
  _trophy->SetActive(!isReached);
}

Task CommunityGoalView::PlayCollected() {
  co_await Seconds(0.5);
  _tick->SetActive(true);
  co_await Seconds(0.5);
  co_await GoalMotions::Stamp(*_collectedStamp);
  // Comes last, so listeners hear of it only after the stamp has landed.
  OnAnimationFinished(_rewardSlot->Owner().Position());
}

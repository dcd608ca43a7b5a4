/*
 * Shows a task's progress, first its text and then its bar and checkmark, when the view has its
 * requirement part.
 */
#include "economy/view/notices/reward_item_to_do_side_view.h"

void RewardItemToDoSideView::Fill() {
  const auto& reward = Reward<RewardItemToDoParams>();
  if (_questRequirementView) _questRequirementView->SetText(reward.LocalisedText);
  ShowAmount(reward.StartAmount, reward.EndAmount);
}

void RewardItemToDoSideView::ShowAmount(int32_t startAmount, int32_t amount) {
  if (!_questRequirementView) return;
  const int32_t goal = Reward<RewardItemToDoParams>().GoalAmount;
  // Both counts share one goal: 2, then 5, of 5 also sets the checkmark, as 5 >= 5.
  _questRequirementView->SetFillBarFillAmount(startAmount, goal, true);
  _questRequirementView->SetFillBarFillAmount(amount, goal, false);
  _questRequirementView->EnableCheckmark(amount >= goal);
}

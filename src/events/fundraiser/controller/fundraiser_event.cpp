/*
 * Sorts a fundraiser's goals, follows one public counter and pays the goals that it has reached.
 * TakeCounter brings the value, IsReached and IsCollected test a goal against it and against the
 * save, and payment goes through CollectGoal.
 */
#include "events/fundraiser/controller/fundraiser_event.h"

#include <list>

#include "economy/model/i_reward_manager.h"
#include "events/fundraiser/controller/fundraiser_event_window_controller.h"

void FundraiserEvent::OnStarted() {
  std::list ordered(_fundraiserGoals.begin(), _fundraiserGoals.end());  // its sort keeps equals in their order
  // Targets of 100, 500 and 250 end up as 500, 250, 100. The window walks them backwards and
  // relies on this order.
  ordered.sort([](const auto& a, const auto& b) { return a.PublicCounterTarget > b.PublicCounterTarget; });
  _fundraiserGoals.assign(ordered.begin(), ordered.end());
}

std::shared_ptr<NoticeBoardWindowController> FundraiserEvent::CreateEventWindowController() {
  return GetContainer().Make<FundraiserEventWindowController>(*this);
}

void FundraiserEvent::TakeCounter(const PublicCounter& counter) {
  if (counter.counter_key == _publicCounterID) _publicCounterCurrentValue = counter.counter_value;
}

bool FundraiserEvent::IsReached(const FundraiserGoalDefinition& goal) const {
  return _publicCounterCurrentValue >= goal.PublicCounterTarget;
}

bool FundraiserEvent::IsCollected(const FundraiserGoalDefinition& goal) const {
  // The save knows goals by target alone, so two goals with the same target would count as one.
  return std::ranges::count(SaveData().CollectedGoals, goal.PublicCounterTarget) > 0;
}

bool FundraiserEvent::IsRewardAwaitingClaim() const {
  return std::ranges::any_of(_fundraiserGoals,
                             [this](const auto& goal) { return IsReached(goal) && !IsCollected(goal); });
}

void FundraiserEvent::CollectGoal(const FundraiserGoalDefinition& goal, const RewardDisplayParams& display) {
  if (IsCollected(goal)) return;
  // Noted before paying, so that a further call for this goal returns above.
  SaveData().CollectedGoals.push_back(goal.PublicCounterTarget);
  GetContainer().Get<IRewardManager>().GiveReward(goal.RewardType, goal.RewardID, goal.RewardCount, display);
}

void FundraiserEvent::CollectOutstandingGoals() {
  // Pays what the player never claimed in the window, without a display.
  for (const FundraiserGoalDefinition& goal : _fundraiserGoals)
    if (IsReached(goal)) CollectGoal(goal, RewardDisplayParams::None());
}

/*
 * Adds shares to public counters and pays the player for goals whose counters are reached.
 * TakeCounter brings the server's values into Goals, while CollectedGoals in the save holds what
 * was paid. A claim is judged from these two, so it is only as fresh as the last reading.
 */
#include "events/communitygoals/controller/community_goals_event.h"

#include "economy/model/i_reward_manager.h"
#include "engine/core/data/text.h"
#include "events/communitygoals/controller/community_goals_event_window_controller.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"

void CommunityGoalsEvent::OnStarted() {
  GetContainer().Get<InteractionEventManager>().OnEventObserved.Add<&CommunityGoalsEvent::HandleOnEventObserved>(*this);
}

// One share is one, whatever it says of itself. One that is made offline is lost.
void CommunityGoalsEvent::HandleOnEventObserved(std::string_view eventID, int32_t) {
  if (eventID != InteractionIDs::SHARE_ANY) return;
  // The share goes to the counter of each goal with the share link. The value in Goals stays as it
  // is until the next reading.
  for (const CommunityGoalDefinition& goal : Goals)
    if (EqualsIgnoreCase(goal.LinkURL, CommunityGoalDefinition::ShareLink))
      GetContainer().Get<PlatformServer>().PublicCounterIncrement(goal.PublicCounterID, 1, {});
}

std::shared_ptr<NoticeBoardWindowController> CommunityGoalsEvent::CreateEventWindowController() {
  return GetContainer().Make<CommunityGoalsEventWindowController>(*this);
}

void CommunityGoalsEvent::TakeCounter(const PublicCounter& counter) {
  for (CommunityGoalDefinition& goal : Goals)
    if (goal.PublicCounterID == counter.counter_key) goal.PublicCounterCurrentValue = counter.counter_value;
}

bool CommunityGoalsEvent::IsAwaitingClaim(const CommunityGoalDefinition& goal) const {
  // The counter's ID marks a goal as paid, so under a new ID a reached goal would await its claim
  // again.
  return goal.IsReached() && std::ranges::count(SaveData().CollectedGoals, goal.PublicCounterID) == 0;
}

bool CommunityGoalsEvent::IsRewardAwaitingClaim() const {
  return std::ranges::any_of(Goals, [this](const auto& goal) { return IsAwaitingClaim(goal); });
}

void CommunityGoalsEvent::CollectGoal(const CommunityGoalDefinition& goal, const RewardDisplayParams& display) {
  // This pays without a check, so the caller has to ask IsAwaitingClaim first. The goal is marked
  // before the reward is given.
  SaveData().CollectedGoals.push_back(goal.PublicCounterID);
  GetContainer().Get<IRewardManager>().GiveReward(goal.RewardType, goal.RewardID, goal.RewardCount, display);
}

void CommunityGoalsEvent::CollectOutstandingGoals() {
  for (const CommunityGoalDefinition& goal : Goals)
    if (IsAwaitingClaim(goal)) CollectGoal(goal, RewardDisplayParams::None());
}

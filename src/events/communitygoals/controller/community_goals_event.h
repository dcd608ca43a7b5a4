#pragma once
#include "economy/model/rewards/reward_display_params.h"
#include "events/common/controller/public_goals_event.h"
#include "events/communitygoals/model/community_goals_data.h"

// Goals that all players work towards together, each on a public counter of its own.
class CommunityGoalsEvent : public PublicGoalsEvent<CommunityGoalsEventTuningData, CommunityGoalsEventSaveData> {
 public:
  std::vector<CommunityGoalDefinition> Goals;

  bool IsAwaitingClaim(const CommunityGoalDefinition& goal) const;
  void CollectGoal(const CommunityGoalDefinition& goal, const RewardDisplayParams& display);  // one that awaits it

 private:
  void OnStarted() override;
  void HandleOnEventObserved(std::string_view eventID, int32_t eventCount);
  std::shared_ptr<NoticeBoardWindowController> CreateEventWindowController() override;
  void TakeCounter(const PublicCounter& counter) override;
  bool IsRewardAwaitingClaim() const override;
  void CollectOutstandingGoals() override;

  DESCRIBE_MORE(LTEvent, Goals)
};

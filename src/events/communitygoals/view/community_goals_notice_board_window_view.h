#pragma once
#include "engine/scene/files/references.h"
#include "events/communitygoals/view/interfaces/i_community_goals_notice_board_window_view.h"

class CommunityGoalsNoticeBoardWindowView : public Component, public virtual ICommunityGoalsNoticeBoardWindowView {
 public:
  void SetParent(Object& parent) override;
  Handle<ICommunityGoalView> AddGoal(const CommunityGoalDefinition& goal) override;
  void DestroySelf() override { Owner().Destroy(); }

 private:
  Handle<Object> GoalsListPanel;
  DESCRIBE(GoalsListPanel)
};

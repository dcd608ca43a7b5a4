/*
 * Declares the board window that takes in goals one at a time; callers get each goal's view by its
 * interface and never see the concrete class.
 */
#pragma once
#include "engine/scene/files/references.h"
#include "events/communitygoals/view/interfaces/i_community_goals_notice_board_window_view.h"
#include "events/noticeboard/view/notice_board_window_view.h"

class CommunityGoalsNoticeBoardWindowView : public NoticeBoardWindowView,
                                            public virtual ICommunityGoalsNoticeBoardWindowView {
 public:
  Handle<ICommunityGoalView> AddGoal(const CommunityGoalDefinition& goal) override;

 private:
  Handle<Object> GoalsListPanel;
  DESCRIBE(GoalsListPanel)
};

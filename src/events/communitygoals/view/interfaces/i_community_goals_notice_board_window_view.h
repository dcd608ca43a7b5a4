/*
 * Lets the window's user add goals and steer each by the returned view, without knowing the
 * classes that draw them.
 */
#pragma once
#include "events/communitygoals/view/interfaces/i_community_goal_view.h"
#include "events/noticeboard/view/interfaces/i_notice_board_view.h"

struct ICommunityGoalsNoticeBoardWindowView : virtual INoticeBoardWindowView {
  using Factory = std::function<Handle<ICommunityGoalsNoticeBoardWindowView>()>;

  virtual Handle<ICommunityGoalView> AddGoal(const CommunityGoalDefinition& goal) = 0;  // below the others
};

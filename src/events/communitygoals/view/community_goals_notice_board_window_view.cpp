/*
 * Makes a goal's view with the container's factory, hangs it under the list panel and fills it
 * before handing it out.
 */
#include "events/communitygoals/view/community_goals_notice_board_window_view.h"

#include "events/communitygoals/view/community_goal_view.h"

Handle<ICommunityGoalView> CommunityGoalsNoticeBoardWindowView::AddGoal(const CommunityGoalDefinition& goal) {
  const Handle<CommunityGoalView> view = GetContainer().Get<CommunityGoalView::Factory>()();
  view->Owner().SetParent(*GoalsListPanel, Object::Keep::LocalPlace);
  view->SetGoal(goal);
  return view;
}

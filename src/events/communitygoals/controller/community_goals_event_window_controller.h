#pragma once
#include <map>

#include "events/communitygoals/view/interfaces/i_community_goals_notice_board_window_view.h"
#include "events/noticeboard/controller/notice_board_window_controller.h"

class CommunityGoalsEvent;

// The community's goals on the notice board: those that are reached are stamped and paid, one after another.
class CommunityGoalsEventWindowController : public NoticeBoardWindowController {
 public:
  CommunityGoalsEventWindowController(Container& container, CommunityGoalsEvent& event)
      : _container(container), _event(event) {}

  void SetViewParent(Object& parent) override;

 private:
  void SetupViews() override;
  void ShowProgress();
  void ClaimRewards();
  void CollectGoal(const CommunityGoalDefinition& goal, Vector3 from);
  void FollowLink(const CommunityGoalDefinition& goal);
  void CleanupViews() override;

  Container& _container;
  CommunityGoalsEvent& _event;
  Handle<ICommunityGoalsNoticeBoardWindowView> _view;
  std::map<std::string, Handle<ICommunityGoalView>> _goalViews;  // by counter
};

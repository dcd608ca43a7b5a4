#pragma once
#include "events/fundraiser/view/interfaces/i_fundraiser_event_notice_board_window_view.h"
#include "events/noticeboard/controller/notice_board_window_controller.h"

class FundraiserEvent;

// The fundraiser on the notice board: stamps and pays the goals that are reached, from the lowest, then shows the next.
class FundraiserEventWindowController : public NoticeBoardWindowController {
 public:
  FundraiserEventWindowController(Container& container, FundraiserEvent& event)
      : _container(container), _event(event) {}

  void SetViewParent(Object& parent) override;

 private:
  void SetupViews() override;
  void ClaimRewards();
  void ShowGoal(const FundraiserGoalDefinition& goal);
  void CollectStampedGoal();
  void CleanupViews() override;

  Container& _container;
  FundraiserEvent& _event;
  Handle<IFundraiserEventNoticeBoardWindowView> _view;
  Maybe<const FundraiserGoalDefinition> _stampedGoal;  // while its stamp comes down
};

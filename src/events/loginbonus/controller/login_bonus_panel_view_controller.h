/*
 * Wraps the calendar view for whoever embeds it, relaying its events and forwarding the claim
 * sequence and reward positions. Those calls need the view, so set-up must have run first.
 */
#pragma once
#include "events/loginbonus/view/interfaces/i_login_bonus_panel_view.h"
#include "events/noticeboard/controller/notice_board_window_controller.h"

class LoginBonusEvent;

// The calendar, on the notice board or in the window of the claim.
class LoginBonusPanelViewController : public NoticeBoardWindowController {
 public:
  LoginBonusPanelViewController(Container& container, const LoginBonusEvent& event);

  Event<int32_t> OnRequestCollectReward;
  Event<> OnRewardSequenceFinished;

  void SetViewParent(Object& parent) override;
  void RunClaimRewardSequence(int32_t index) { _view->RunClaimRewardSequence(index); }
  bool ViewIsShowing() const { return static_cast<bool>(_view); }
  Vector3 GetRewardPosition(int32_t index) const { return _view->GetRewardPosition(index); }

 private:
  void SetupViews() override;
  void CleanupViews() override;

  // Held by reference, so the factory in the container must outlive this controller.
  const ILoginBonusPanelView::Factory& _viewFactory;
  const LoginBonusEvent& _event;
  Handle<ILoginBonusPanelView> _view;
};

/*
 * Makes the calendar view, fills it and passes its events on. SetViewParent works on the view that
 * SetupViews made, so it must come later.
 */
#include "events/loginbonus/controller/login_bonus_panel_view_controller.h"

#include "events/loginbonus/controller/login_bonus_event.h"

LoginBonusPanelViewController::LoginBonusPanelViewController(Container& container, const LoginBonusEvent& event)
    : _viewFactory(container.Get<ILoginBonusPanelView::Factory>()), _event(event) {}

void LoginBonusPanelViewController::SetupViews() {
  _view = _viewFactory();
  _view->OnRequestCollectReward.Add(*this, [this](int32_t index) { OnRequestCollectReward(index); });
  _view->OnRewardSequenceFinished.Add(*this, [this] { OnRewardSequenceFinished(); });
  const auto first = _event.Rewards().begin();
  // Days out of reach are left out: of 7 rewards with 5 in reach, the first five are passed.
  // DaysInReach never exceeds the list's size.
  _view->PopulateRewardDisplays({first, first + _event.DaysInReach()});
}

void LoginBonusPanelViewController::SetViewParent(Object& parent) {
  _view->SetParent(parent);
  _view->SetEndTime(_event.GetEndTime());
  _view->SetRewardsClaimed(_event.SaveData().DaysCollected);
}

void LoginBonusPanelViewController::CleanupViews() {
  if (_view) _view->DestroySelf();
}

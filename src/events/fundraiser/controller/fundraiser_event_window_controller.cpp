/*
 * Takes the player through the reached goals one stamp at a time. ClaimRewards shows the lowest
 * goal still to be paid and starts its stamp; when the view reports the end, CollectStampedGoal
 * pays it and calls ClaimRewards again. The round stops at a goal that isn't reached or when all
 * are collected.
 */
#include "events/fundraiser/controller/fundraiser_event_window_controller.h"

#include "app/settings/application_settings.h"
#include "engine/core/log/log.h"
#include "events/common/controller/goal_link.h"
#include "events/fundraiser/controller/fundraiser_event.h"
#include "tutorial/controller/guidance/guidance_controller.h"

void FundraiserEventWindowController::SetupViews() {
  _view = _container.Get<IFundraiserEventNoticeBoardWindowView::Factory>()();
  _view->OnAnimationFinished.Add<&FundraiserEventWindowController::CollectStampedGoal>(*this);
  _view->OnFundraiserLinkButtonTapped.Add(
      *this, [this] { OpenGoalLink(_event.StoreURL(), _container.Get<ApplicationSettings>()); });
  // The exchange sets the flag while reading it, so the avatar comes up only on the first opening
  // that this save knows.
  if (!std::exchange(_event.SaveData().FirstOpenComplete, true))
    _container.Get<GuidanceController>().ShowGuidanceAvatar("AVATAR_TSHIRTFUNDRAISER");
}

void FundraiserEventWindowController::SetViewParent(Object& parent) {
  _view->SetParent(parent);
  _view->SetUpView(_event.TitleText(), _event.DescriptionText(), _event.InfoText(), _event.ButtonText(),
                   _event.FundraiserImage());
  // The answer may come after the window has gone, so both the controller and its view are checked
  // first.
  _event.UpdateGoalValues(
      [self = Handle(this)] { self && self->_view ? self->ClaimRewards() : Log::Error("SWITCH AFTER LOAD"); });
}

void FundraiserEventWindowController::ClaimRewards() {
  const std::vector<FundraiserGoalDefinition>& goals = _event.Goals();
  // Backwards is from the lowest. With the counter at 300 and goals of 100 (collected), 250 and
  // 500, this skips 100 and stamps 250; the next call stops at 500 and shows it as open.
  for (auto goal = goals.rbegin(); goal != goals.rend(); ++goal) {
    if (!_event.IsReached(*goal)) return ShowGoal(*goal);
    if (_event.IsCollected(*goal)) continue;
    ShowGoal(*goal);
    // Points into the event's goals, which must not be reordered until the stamp is done.
    _stampedGoal = &*goal;
    return _view->SetCollected();
  }
  // Everything is collected, so the highest goal stays on show.
  if (!goals.empty()) ShowGoal(goals.front());
}

void FundraiserEventWindowController::ShowGoal(const FundraiserGoalDefinition& goal) {
  _view->SetUpGoal(goal.PublicCounterTarget, _event.PublicCounterCurrentValue(), _event.IsReached(goal));
  _view->DisplayReward(goal, _event.PublicCounterCurrentValue());
}

void FundraiserEventWindowController::CollectStampedGoal() {
  if (!_stampedGoal) return;
  // Emptied before paying, so that a second signal for the same stamp does nothing.
  const FundraiserGoalDefinition& goal = *std::exchange(_stampedGoal, nullptr);
  _event.LogEventActionAnalytic("claim", {{"counterTargetID", std::to_string(goal.PublicCounterTarget)}});
  _event.CollectGoal(goal, RewardDisplayParams::DefaultParams());
  ClaimRewards();
}

void FundraiserEventWindowController::CleanupViews() {
  if (_view) _view->DestroySelf();
}

/*
 * Shows the goals in the notice board's window and pays rewards one after another. SetViewParent
 * adds a view for each goal and asks for fresh values, which ShowProgress then shows. ClaimRewards
 * calls SetCollected on the first goal that awaits its claim; when a view's animation has
 * finished, CollectGoal pays and looks for the next.
 */
#include "events/communitygoals/controller/community_goals_event_window_controller.h"

#include "app/settings/application_settings.h"
#include "events/common/controller/goal_link.h"
#include "events/communitygoals/controller/community_goals_event.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/hud/input_controller.h"

void CommunityGoalsEventWindowController::SetupViews() {
  _view = _container.Get<ICommunityGoalsNoticeBoardWindowView::Factory>()();
  // Setting FirstOpenComplete also ends the board's alert for an event not yet opened.
  if (!std::exchange(_event.SaveData().FirstOpenComplete, true))
    _container.Get<GuidanceController>().ShowGuidanceAvatar("AVATAR_COMMUNITYGOALS");
}

void CommunityGoalsEventWindowController::SetViewParent(Object& parent) {
  _view->SetParent(parent);
  for (const CommunityGoalDefinition& goal : _event.Goals) {
    const Handle<ICommunityGoalView> view = _goalViews[goal.PublicCounterID] = _view->AddGoal(goal);
    view->OnLinkButtonTapped.Add<&CommunityGoalsEventWindowController::FollowLink>(*this);
    // The callback refers to the element in Goals, so that vector mustn't change its size while
    // the window is open.
    view->OnAnimationFinished.Add(*this, [this, &goal](Vector3 from) { CollectGoal(goal, from); });
  }
  _event.UpdateGoalValues({*this, [this] { ShowProgress(); }});
}

void CommunityGoalsEventWindowController::ShowProgress() {
  // The server's reply may come when the view has already gone.
  if (!_view) return;
  for (const CommunityGoalDefinition& goal : _event.Goals) _goalViews.at(goal.PublicCounterID)->UpdateGoal(goal);
  ClaimRewards();
}

void CommunityGoalsEventWindowController::ClaimRewards() {
  for (const CommunityGoalDefinition& goal : _event.Goals)
    if (const auto view = _goalViews.at(goal.PublicCounterID); view && _event.IsAwaitingClaim(goal))
      return view->SetCollected();
}

void CommunityGoalsEventWindowController::CollectGoal(const CommunityGoalDefinition& goal, Vector3 from) {
  // Asked again, because the goal may have been paid while its animation ran, as when the event
  // ends.
  if (_event.IsAwaitingClaim(goal)) {
    _event.LogEventActionAnalytic("claim", {{"counterID", goal.PublicCounterID}});
    _event.CollectGoal(goal, {.ShouldOverridePosition = true, .OverridePosition = from});
  }
  ClaimRewards();
}

void CommunityGoalsEventWindowController::FollowLink(const CommunityGoalDefinition& goal) {
  if (goal.LinkURL != CommunityGoalDefinition::ShareLink)
    return OpenGoalLink(goal.LinkURL, _container.Get<ApplicationSettings>());
  // Fetched before the close request, since _container can't be used after it.
  auto& router = _container.Get<InputController>();
  OnCloseRequested();  // the end of this controller
  router.TriggerButton(ButtonIDs::SNAPSHOT);
}

void CommunityGoalsEventWindowController::CleanupViews() {
  if (_view) _view->DestroySelf();
}

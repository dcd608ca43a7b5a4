/*
 * Turns a table of ten steps into requests that come before the generated ones, each with an
 * action for its start and one for its end. Help that has to wait goes through one delay routine,
 * so a new hint replaces a pending one. From the setup on, the timer is paused and the points are
 * capped; both last until the player taps the highlighted timer at the end of ExplainFreePlay.
 */
#include "livestream/controller/tutorial/live_stream_tutorial_controller.h"

#include "app/analytics/analytics_event.h"
#include "app/analytics/i_analytics.h"
#include "engine/core/data/text.h"
#include "livestream/controller/play/live_stream_inventory_controller.h"
#include "livestream/model/live_stream_executor.h"
#include "livestream/model/live_stream_manager.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "tutorial/model/i_guidance_blackout_manager.h"
#include "tutorial/model/i_guidance_target_manager.h"

namespace {
constexpr float LessonsShare = 0.9f;  // of the way to the first star: the player wins it alone
constexpr double Hesitation = 8;      // seconds after which the hand shows what grants a wish
}  // namespace

LiveStreamTutorialController::LiveStreamTutorialController(Container& container)
    : LiveStreamRequestScript(container),
      _blackout(container.Get<IGuidanceBlackoutManager>()),
      _interactionEvents(container.Get<InteractionEventManager>()),
      _analytics(container.Get<IAnalytics>()) {
  if (_liveStreamManager.LiveStreamInstance()) InitialSetup();
}

void LiveStreamTutorialController::InitialSetup() {
  using enum LiveStreamActionType;
  constexpr int32_t AnyDog = LiveStreamRequest::AnyDog;
  struct Step {
    LiveStreamActionType Action;
    int32_t Dog;
    Callback<> OnStart, OnComplete;
    // Sets the request's delay to 0, so that the steps of the combo follow each other without a
    // pause.
    bool BringsNextAtOnce = false;
  };
  // A row's position becomes its request's index, so the order here is the order of play. The
  // calls in the table only build callbacks: nothing is shown before a request starts. The second
  // row doesn't end its help, but the start of the third does, since BuildRunWithDelay stops the
  // wait and clears the hand.
  const Step steps[] = {
      {Pat, AnyDog, [this] { ExplainRequests(); }, Completion(1, true)},
      {Feed, AnyDog, PointAtTrayItem(0), Completion(2, false)},
      {Toy, AnyDog, PointAtTrayItem(1), Completion(3, true)},
      {Any, 0, PointAtTrayItem(0, Hesitation), Completion(4, true)},
      {Feed, 1, RemindOfRequest(), Completion(5, true)},
      {Toy, 0, RemindOfRequest(), Completion(6, true)},
      {Pat, 0, {}, [this] { OnLastSingle(); }},
      {Toy, 0, [this] { _guidanceController.ShowGuidanceAvatar("LS_COMBO"); },
       [this] { LogCompleted("LIVESTREAM_REQUEST_COMBO"); }, true},
      {Any, 0, {}, {}, true},
      {Toy, AnyDog, {}, BuildRunWithDelay(2, [this] { ExplainFreePlay(); })},
  };

  LiveStreamLevelConfig& config = _liveStreamManager.CurrentConfig();
  // One at a time for the single lessons; OnLastSingle raises it for the combo.
  config.ActiveRequests = 1;
  _executor.TimerPaused = true;
  // With a first goal of 1000 points, the lessons can bring 900 at most.
  _executor.MostPoints = LessonsShare * static_cast<float>(config.GoalScore());
  const LiveStreamRequest pattern = LikeFirstRequest();
  for (int32_t index = 0; const Step& step : steps) {
    // A fresh copy for each step, or a delay of 0 set for one would carry over to the next.
    LiveStreamRequest request = pattern;
    request.ActionType = step.Action;
    request.TargetDog = step.Dog;
    // 2 only where both the action and the dog are fixed: {Feed, 1} gives 2, while {Any, 0} and
    // {Toy, AnyDog} give 1.
    request.Complexity = step.Action == Any || step.Dog == AnyDog ? 1 : 2;
    if (step.BringsNextAtOnce) request.DelayToNext = 0;
    AddRequestStep(index++, std::move(request), step.OnStart, step.OnComplete);
  }
}

void LiveStreamTutorialController::ExplainRequests() {
  // The chain is avatar, one second's wait, highlighted cards, tap, and then the hand that shows
  // the rubbing.
  const auto showCards = [this] {
    ShowUntilTapped(GuidanceBlackoutTargetName::LS_REQUEST_WINDOW,
                    [this] { _pointer.SetGuidanceTarget(GuidanceTargetName::DOG_VIEW_RUB, GuidanceType::RUB); });
  };
  _guidanceController.ShowGuidanceAvatar("LS_PRE_STREAM", BuildRunWithDelay(1, showCards));
}

Callback<> LiveStreamTutorialController::PointAtTrayItem(int32_t index, double delay) {
  return BuildRunWithDelay(delay, [this, index] {
    _pointer.SetGuidanceTarget(LiveStreamInventoryController::GuidanceTargetOf(index), GuidanceType::DRAG);
  });
}

// The first that are for one dog alone: its face is on the card. Whoever serves the other one sees that again. The hand
// would only lead straight up, to whichever dog sits there.
Callback<> LiveStreamTutorialController::RemindOfRequest() {
  return BuildRunWithDelay(Hesitation, [this] {
    // The tap builds the reminder anew and runs it at once, which starts another wait of 8
    // seconds. So it keeps coming back until a Completion that ends help stops the routine.
    ShowUntilTapped(GuidanceBlackoutTargetName::LS_REQUEST_WINDOW, {*this, [this] { RemindOfRequest()(); }});
  });
}

Callback<> LiveStreamTutorialController::Completion(int32_t number, bool endsHelp) {
  return [=, this] {
    if (endsHelp) {
      _guidanceController.CloseAvatar();
      // A wait that is still running would otherwise bring up its hint after the lesson is over.
      CancelDelayRoutine();
      _pointer.ClearGuidanceTargets();
      _blackout.ClearGuidanceTargets();
    }
    LogCompleted(Format("LIVESTREAM_REQUEST_{0}", {number}));
  };
}

// Three, so that the last three steps, which make up the combo, can be active together.
void LiveStreamTutorialController::OnLastSingle() { _liveStreamManager.CurrentConfig().ActiveRequests = 3; }

void LiveStreamTutorialController::ExplainFreePlay() {
  // Lifts what InitialSetup imposed, the pause and the cap, and must do both: with the cap left
  // on, the first star would stay out of reach.
  const auto startClock = [this] {
    _executor.TimerPaused = false;
    _executor.MostPoints = std::numeric_limits<float>::max();
    _interactionEvents.ObserveInteraction(InteractionIDs::LIVESTREAM_MAINTUT_COMPLETE, 1);
  };
  _guidanceController.ShowGuidanceAvatar(
      "LS_FREEPLAY", {*this, [=, this] { ShowUntilTapped(GuidanceBlackoutTargetName::LS_TIMER, startClock); }});
}

void LiveStreamTutorialController::ShowUntilTapped(std::string_view target, Callback<> onTapped) {
  // The blackout is cleared after onTapped has run, so onTapped must not set a new blackout target
  // directly: it would be wiped at once. RemindOfRequest keeps to this by waiting first.
  _blackout.OnClickCallback = {*this, [this, onTapped = std::move(onTapped)] {
                                 onTapped();
                                 _blackout.ClearGuidanceTargets();
                               }};
  _blackout.SetGuidanceTarget(target);
}

Callback<> LiveStreamTutorialController::BuildRunWithDelay(double delay, Callback<> action) {
  // The action is captured by copy, because the callback may run long after this call has
  // returned. Running it stops the earlier wait and hides the hand before the new wait begins.
  return {*this, [=, this] {
            CancelDelayRoutine();
            _pointer.ClearGuidanceTargets();
            _delayRoutine = Frame::Tasks().After(*this, RealSeconds(delay), action);
          }};
}

void LiveStreamTutorialController::LogCompleted(std::string_view lesson) {
  _analytics.LogAnalytic(AnalyticsEvent::TutorialCompletedID(lesson));
}

/*
 * Runs tutorials one at a time from the saved queue in ActiveTutorials. Initialise looks up the
 * scene's controllers, and the first StartNextQueuedTutorial begins listening to deeds. From then
 * on HandleInteraction and Tick hand deeds and frames to the current node, which reports back
 * through the Bubble methods; these raise the events and, on completion, save the progress and
 * choose what runs next. As a node can complete inside any such call, the methods work on a local
 * copy of _currentTutorial.
 */
#include "tutorial/runner/tutorial_manager.h"

#include <algorithm>

#include "app/analytics/analytics_event.h"
#include "app/analytics/i_analytics.h"
#include "app/state/game_server_data.h"
#include "engine/core/run/clock.h"
#include "engine/scene/touch/touch.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "quests/model/unlock_manager.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "tutorial/model/i_guidance_blackout_manager.h"
#include "tutorial/model/i_guidance_target_manager.h"
#include "tutorial/model/tutorial_event_bus.h"
#include "tutorial/runner/tutorial_log.h"
#include "tutorial/runner/tutorial_node.h"
#include "ui/hud/input_controller.h"
#include "ui/popups/visitors.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

constexpr std::string_view OpeningTutorial = "START";
constexpr int32_t VainTouches = 24;  // whoever gets on needs far fewer
constexpr double TouchPause = 0.5;   // a nervous finger counts once, and each touch has the time to do something
constexpr double LongestWait = 120;  // seconds in which a step may keep new dogs, parcels and events outside

}  // namespace

TutorialManager::TutorialManager(Container& container)
    : _gameServerData(container.Get<GameServerData>()),
      _tutorialData(_gameServerData.TutorialData),
      _interactionEventManager(container.Get<InteractionEventManager>()),
      _tutorialEventBus(container.Get<TutorialEventBus>()),
      _unlockManager(container.Get<UnlockManager>()),
      _analytics(container.Get<IAnalytics>()),
      _sceneLoader(container.Get<ISceneLoader>()) {}

void TutorialManager::Initialise(Container& container) {
  _guidanceController = container.Find<GuidanceController>();
  _inputController = container.Find<InputController>();
  if (_guidanceController) KeepVisitorsWaiting(container.Get<Visitors>());
  if (!_sceneLoader.IsInSanctuary()) return;
  _pointer = container.Find<IGuidanceTargetManager>();
  _blackout = container.Find<IGuidanceBlackoutManager>();
  if (_pointer) _pointer->OnTargetTouched.Add<&TutorialManager::HandleTargetTouched>(*this);
}

void TutorialManager::AddTutorial(std::shared_ptr<TutorialNode> tutorial) {
  // A replaced node that is running stays alive and current through _currentTutorial, while
  // FindTutorial already returns the new one.
  if (std::erase_if(_tutorials, [&](const auto& other) { return other->ID == tutorial->ID; }) > 0)
    Log::Warning("WARNING: Replacing existing Tutorial Node " + tutorial->ID + ". Probable Duplicate ID");
  _tutorials.push_back(tutorial);
  const auto& queue = _tutorialData.ActiveTutorials;
  // The node at the queue's front may be added only after the queue was started, when its id was
  // still unknown and passed over. It starts now, unless another runs.
  if (_initialized && !queue.empty() && queue.front() == tutorial->ID) StartTutorial(tutorial->ID, false);
}

std::shared_ptr<TutorialNode> TutorialManager::FindTutorial(std::string_view tutorialID) const {
  const auto found = std::ranges::find(_tutorials, tutorialID, &TutorialNode::ID);
  return found == _tutorials.end() ? nullptr : *found;
}

void TutorialManager::UnlockMilestones() {
  // The loop goes over a copy, so it stays valid even if an unlocking completes a tutorial and the
  // list grows.
  for (const std::string& id : std::vector(_tutorialData.CompletedTutorials)) _unlockManager.UnlockMilestoneTemp(id);
}

// --- starting

// An id that this version doesn't know stays in the queue for one that does, and holds up nothing.
void TutorialManager::StartNextQueuedTutorial() {
  // The exchange makes the subscription happen once, however often the queue is started, so that a
  // deed isn't handed on twice.
  if (!std::exchange(_initialized, true)) {
    Log::Plain("<color=magenta>TutorialManager wired up</color>");
    _interactionEventManager.OnEventObserved.Add<&TutorialManager::HandleInteraction>(*this);
  }
  // Until the opening tutorial is completed, whatever else was queued is dropped and it stands in
  // the queue alone.
  if (!_tutorialData.IsCompleted(OpeningTutorial)) {
    _tutorialData.ActiveTutorials.clear();
    return StartTutorial(OpeningTutorial, false);
  }
  // Copied because a start can change the queue. With X, A, B queued and X unknown, X is logged
  // and passed over, A starts, and the loop returns before B.
  for (const std::string& id : std::vector(_tutorialData.ActiveTutorials)) {
    StartTutorial(id, false);
    if (FindTutorial(id)) return;
  }
}

void TutorialManager::StartTutorial(std::string_view tutorialID, bool immediate) {
  LogTutorial(Format("Starting Tutorial {0}", {tutorialID}));
  const auto tutorial = FindTutorial(tutorialID);
  if (!tutorial) return Log::Warning(InOrange(Format("Unable to find Tutorial {0}", {tutorialID})));
  // An id already in the queue keeps its place, even with `immediate`. If A runs and the queue is
  // A, B, an immediate C makes it C, A, B, and C waits until A completes.
  if (!_tutorialData.IsActive(tutorial->ID)) Enqueue(tutorial->ID, immediate);
  if (!_currentTutorial) StartTutorialNode(tutorial);
}

void TutorialManager::Enqueue(const std::string& tutorialID, bool immediate) {
  auto& queue = _tutorialData.ActiveTutorials;
  queue.insert(immediate ? queue.begin() : queue.end(), tutorialID);
  _gameServerData.SaveState(false);
  _analytics.LogAnalytic(AnalyticsEvent::TutorialStarted, {{"TutorialID", tutorialID}});
  _analytics.LogAnalytic(AnalyticsEvent::TutorialStartedID(tutorialID), {});
}

void TutorialManager::StartTutorialNode(const std::shared_ptr<TutorialNode>& tutorial) {
  LogTutorial("Manager Starting Tutorial <b>" + tutorial->ID + "</b>");
  // The tutorial becomes current before anyone hears of it, so a listener that starts another one
  // merely queues it. No step begins here: the node starts its first when it is next handed a deed
  // or a frame.
  SetCurrentTutorial(tutorial);
  tutorial->RegisterManagers(_guidanceController);
  tutorial->StartTutorial(*this);
  OnTutorialStarted(*tutorial);
  _tutorialEventBus.InvokeOnTutorialStarted(tutorial->ID);
}

void TutorialManager::SetCurrentTutorial(const std::shared_ptr<TutorialNode>& tutorial) {
  _currentTutorial = tutorial;
  ClearPointers();
}

// A step that lasts lets in whoever isn't the last.
void TutorialManager::KeepVisitorsWaiting(Visitors& visitors) {
  const auto isTaught = [this] { return static_cast<bool>(_currentTutorial); };
  visitors.KeepWaitingWhile(*this, isTaught, Visitors::Turn::Last);
  visitors.KeepWaitingWhile(*this, [=, this] {
    // CurrentStep only looks, whereas GetCurrentStep could start a step from inside this question.
    // The first condition holds as long as a tutorial is current; this one gives way once the step
    // awaits a visitor or has lasted more than 120 seconds.
    const auto step = isTaught() ? _currentTutorial->CurrentStep() : nullptr;
    return isTaught() && !(step && step->AwaitsVisitor()) && Clock::Time() - _stepBegan <= LongestWait;
  });
}

// What another step has left would lead astray.
void TutorialManager::ClearPointers() const {
  if (_pointer) _pointer->ClearGuidanceTargets();
  if (_blackout) _blackout->ClearGuidanceTargets();
}

// --- running

void TutorialManager::HandleInteraction(std::string_view interactionID, int32_t) {
  const bool isOfStream = interactionID == InteractionIDs::AVATAR_GUIDANCE_CLOSED && !_sceneLoader.IsInSanctuary();
  if (isOfStream) return;  // the stream has guides of its own
  // The copy keeps the node alive while its actions run, even if this deed completes it and
  // _currentTutorial is reset.
  if (const auto tutorial = _currentTutorial) tutorial->ObserveInteraction(interactionID);
}

// Who has used up what the step needs has it again before the touch takes effect.
void TutorialManager::HandleTargetTouched() {
  // An uncounted touch renews the time too. After a long pause, touches at 0, 0.3 and 0.6 seconds
  // count once together, and one at 1.2 seconds counts again.
  if (Clock::Time() - std::exchange(_latestTouch, Clock::Time()) >= TouchPause) ++_touches;
  if (const auto tutorial = _currentTutorial) tutorial->Supply();
}

void TutorialManager::Tick() {
  const auto tutorial = _currentTutorial;
  // The timer check comes first because it also starts the node's first step. When either check
  // has led on, the rest waits for the next frame.
  if (!tutorial || tutorial->CheckAutoCompleteTimer() || tutorial->CheckIfDone()) return;
  // Help waits until no finger is down and half a second has passed since the last touch, so that
  // this touch can still end the step and no window closes under the finger.
  const bool isTouching = !Touches::All().empty() || Clock::Time() - _latestTouch < TouchPause;
  if (_touches >= VainTouches && !isTouching) HelpOn(*tutorial);
  if (_pointer && _guidanceController) ExplainHand();
}

// First everything is put as the step needs it. Where that doesn't help either, the step is passed over.
void TutorialManager::HelpOn(TutorialNode& tutorial) {
  _touches = 0;
  // The first 24 counted touches set the step up anew, the next 24 complete it by force. A node
  // that must be finished is set up anew each time. The flag is reset when a step starts.
  if (std::exchange(_wasSetUpAnew, true) && tutorial.MayPassOverSteps()) return tutorial.ForceCompleteStep();
  const auto step = tutorial.CurrentStep();
  _inputController->CloseAllMenus();
  // Closing the menus can itself be the deed that ends the step or the tutorial. The step that
  // then runs has had its own set-up, and clearing its targets would undo that.
  if (_currentTutorial.get() != &tutorial || tutorial.CurrentStep().Get() != step.Get()) return;
  ClearPointers();
  tutorial.SetUpAnew();
}

// Inside a window the hand needs no words. But who has left it, or the game, in the middle of a lesson sees the hand
// in the room, and has forgotten what for.
void TutorialManager::ExplainHand() {
  // Words seen in a single frame are enough for the whole step, since the flag is only reset when
  // a step starts.
  _isExplained |= _guidanceController->IsGuidanceVisible() || _guidanceController->IsTextVisible();
  const bool isHandThere = _pointer->IsHandVisible || _pointer->IsButtonHidden;
  if (_isExplained || !isHandThere || _inputController->CurrentUI != ButtonIDs::EXIT) return;
  LogTutorial("Repeating the line " + _tutorialData.LatestLine);
  _guidanceController->ShowGuidanceText(_tutorialData.LatestLine);
  _isExplained = true;
}

void TutorialManager::BubbleTutorialStepStarted(TutorialStep& step) {
  const auto tutorial = _currentTutorial;
  if (!tutorial) return;
  // The node runs the step's set-up after this call, so only old targets are cleared here. In the
  // other order the new step would lose its own.
  ClearPointers();
  _touches = 0;
  _wasSetUpAnew = _isExplained = false;
  _stepBegan = Clock::Time();
  OnTutorialStepStarted(*tutorial, step);
  _tutorialEventBus.InvokeOnTutorialStepStarted(tutorial->ID, step.StepName);
}

// The node calls this before it runs the step's completion action, so listeners hear of the end
// before that action takes effect.
void TutorialManager::BubbleTutorialStepCompleted(TutorialStep& step) {
  const auto tutorial = _currentTutorial;
  if (!tutorial) return;
  OnTutorialStepCompleted(*tutorial, step);
  if (_guidanceController) _guidanceController->HandleOnTutorialStepCompleted(step.StepName);
  _tutorialEventBus.InvokeOnTutorialStepCompleted(tutorial->ID, step.StepName);
}

// --- completing

void TutorialManager::ForceCompleteCurrentStep() {
  if (const auto tutorial = _currentTutorial) tutorial->ForceCompleteStep();
}

void TutorialManager::ForceCompleteTutorial(std::string_view tutorialID) {
  // A node that isn't the current one still runs its completion action, but it isn't recorded as
  // completed.
  if (const auto tutorial = FindTutorial(tutorialID)) tutorial->ForceComplete();
}

void TutorialManager::BubbleTutorialCompleted(TutorialNode& tutorialNode) {
  if (&tutorialNode == _currentTutorial.get()) {
    RecordCompletion(tutorialNode.ID);
    // The finished tutorial is still current, so this only queues the successor at the front. If A
    // leads to B and C waits, the queue becomes B, C, and B starts after A's completion action.
    if (!tutorialNode.Successor().empty()) StartTutorial(tutorialNode.Successor(), true);
    OnTutorialCompleted(tutorialNode);
    _tutorialEventBus.InvokeOnTutorialCompleted(tutorialNode.ID);
    // Reset only after the listeners have run, so that a tutorial they start waits in the queue,
    // and before the next start, which a current tutorial would block.
    SetCurrentTutorial(nullptr);
  }
  if (tutorialNode.Successor().empty()) StartNextQueuedTutorial();  // or the node does, after its own action
}

void TutorialManager::RecordCompletion(const std::string& tutorialID) {
  // The id refers to the node's own ID and not to an element of the queue, so it stays valid after
  // the erasure.
  std::erase(_tutorialData.ActiveTutorials, tutorialID);
  // A completed tutorial can be run again. Its id is then not listed twice, but it still leaves
  // the queue, and the save and the analytics follow as before.
  if (!_tutorialData.IsCompleted(tutorialID)) {
    _tutorialData.CompletedTutorials.push_back(tutorialID);
    _unlockManager.UnlockMilestoneTemp(tutorialID);
  }
  _gameServerData.SaveState(false);
  _analytics.LogAnalytic(AnalyticsEvent::TutorialCompleted, {{"TutorialID", tutorialID}});
  _analytics.LogAnalytic(AnalyticsEvent::TutorialCompletedID(tutorialID), {});
}

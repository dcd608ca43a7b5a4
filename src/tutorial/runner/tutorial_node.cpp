/*
 * Moves a tutorial through its steps. Deeds, the timer and the done test all lead to GetNextStep,
 * which reports the finished step, runs its completion action and starts the next step that isn't
 * skipped; when none is left, ForceComplete ends the node. The first step starts when
 * GetCurrentStep or TriggerNextStep finds none running. Actions can advance the same node from
 * inside these calls, so _currentStep is compared again after them, and the inner advance stands.
 */
#include "tutorial/runner/tutorial_node.h"

#include <algorithm>

#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "tutorial/model/i_tutorial_manager.h"
#include "tutorial/runner/tutorial_log.h"
#include "ui/hud/input_controller.h"

namespace {

// Actions are optional, and calling an empty std::function would throw.
void Run(const TutorialStep::Action& action) {
  if (action) action();
}

}  // namespace

// --- building

TutorialStep& TutorialNode::AddStep(std::string name) { return _stepList.emplace_back(*this, std::move(name)); }

TutorialStep& TutorialNode::AddDelayStep(std::string name, float delaySeconds) {
  TutorialStep& step = AddStep(std::move(name));
  step.SetAutoCompleteTimer(delaySeconds);
  return step;
}

TutorialStep& TutorialNode::AddWaitForMenusClosedStep(std::string stepName,
                                                      Maybe<InteractionEventManager> interactionEventManager,
                                                      Maybe<InputController> inputController,
                                                      TutorialStep::Action showWay) {
  const auto isNothingOpen = [=, this] {
    // The guidance controller is read through the node at the time of asking, because it is
    // registered only when the tutorial starts. Without an input controller this stays false, and
    // the step waits for the close tap.
    return inputController && inputController->CurrentUI == ButtonIDs::EXIT &&
           !(_guidanceController && _guidanceController->IsGuidanceVisible());
  };
  TutorialStep& step = AddStep(std::move(stepName));
  step.DoneFunc = isNothingOpen;
  return step
      .AddOnSetupAction([=, showWay = std::move(showWay)] {
        Run(showWay);
        Log::Plain(Format("Starting AddWaitForMenusClosedStep (Current={0})",
                          {inputController ? NameOf(inputController->CurrentUI) : "NULL"}));
        // This deed serves to have the observer below asked at once, so that with no window open
        // the step can end inside its own set-up.
        if (interactionEventManager) interactionEventManager->ObserveInteraction("FakeFire", 1);
      })
      .AddObserveInteractionFunc([=](std::string_view id) {
        Log::Plain("Checking AddWaitForMenusClosedStep " + (inputController ? NameOf(inputController->CurrentUI) : ""));
        return id == InteractionIDs::BUTTON_TAP_CLOSE || isNothingOpen();
      });
}

TutorialNode& TutorialNode::AddForceCompleteInteraction(std::string interactionID) {
  _forceCompleteInteractionIDs.push_back(std::move(interactionID));
  return *this;
}

TutorialNode& TutorialNode::AddOnCompleteAction(TutorialStep::Action onCompleteAction) {
  _onCompleteAction = std::move(onCompleteAction);
  return *this;
}

TutorialNode& TutorialNode::LeadsTo(std::string tutorialID) {
  _successor = std::move(tutorialID);
  return *this;
}

TutorialNode& TutorialNode::MustBeFinished() {
  _mayPassOverSteps = false;
  return *this;
}

// --- running

bool TutorialNode::ObserveInteraction(std::string_view interactionID) {
  if (std::ranges::count(_forceCompleteInteractionIDs, interactionID) > 0) {
    LogTutorial(Format("Forcing completion of Tutorial {0} upon observation of {1}", {ToString(), interactionID}));
    // The step's completion action runs, but the manager isn't told that the step completed.
    // StartStep then leaves no current step, so another run of this node begins at its first.
    if (_currentStep) Run(_currentStep->OnCompleteAction);
    StartStep(nullptr);
    return true;
  }
  // If no step runs, this starts the first, and the same deed can already complete it.
  const auto step = GetCurrentStep();
  if (!step || !step->ObserveInteractionFunc || !step->ObserveInteractionFunc(interactionID)) return false;
  LogTutorial(step->ToString() + " was observed");
  GetNextStep();
  return true;
}

bool TutorialNode::CheckAutoCompleteTimer() {
  const auto step = GetCurrentStep();
  if (!step || !step->CheckAutoCompleteTimer()) return false;
  LogTutorial(step->ToString() + " Timer was observed");
  GetNextStep();
  return true;
}

bool TutorialNode::CheckIfDone() {
  const auto step = _currentStep;
  if (!step || !step->DoneFunc || !step->DoneFunc()) return false;
  LogTutorial(step->ToString() + " is done already");
  GetNextStep();
  return true;
}

void TutorialNode::TriggerNextStep() {
  // A running step that doesn't wait for a tap ignores the call.
  if (!_currentStep || _currentStep->TapToContinue) GetNextStep();
}

Maybe<TutorialStep> TutorialNode::GetCurrentStep() { return _currentStep ? _currentStep : GetNextStep(); }

Maybe<TutorialStep> TutorialNode::GetNextStep() {
  if (const auto finished = _currentStep) {
    if (_tutorialManager) _tutorialManager->BubbleTutorialStepCompleted(*finished);
    Run(finished->OnCompleteAction);
    // With steps A, B and C, if A's completion action has already led to B, searching on from here
    // would start C and lose B.
    if (_currentStep.Get() != finished.Get()) return _currentStep;  // those have led on already
  }
  return StartStep(FindStepToStart());
}

Maybe<TutorialStep> TutorialNode::FindStepToStart() {
  auto step = _stepList.begin();
  // Steps are found by address, which the list keeps stable while others are added. From the last
  // step the search begins at the end and yields null, which StartStep takes as the end of the
  // tutorial.
  if (_currentStep) step = std::next(std::ranges::find(_stepList, _currentStep.Get(), [](auto& at) { return &at; }));
  for (; step != _stepList.end(); ++step) {
    if (!step->SkipFunc || !step->SkipFunc()) return &*step;
    LogTutorial("Skipping step <b>" + step->StepName + "</b>");
  }
  return nullptr;
}

Maybe<TutorialStep> TutorialNode::StartStep(Maybe<TutorialStep> step) {
  if (_guidanceController) _guidanceController->HideGuidanceText();
  // Set before the manager is told and the set-up runs, so that whatever they cause finds the new
  // step in place.
  _currentStep = step;
  if (step) {
    LogTutorial(Format("Starting Tutorial Step <b>{0}</b>:{1}", {ToString(), step->StepName}));
    if (_tutorialManager) _tutorialManager->BubbleTutorialStepStarted(*step);
    SetUp(*step);
  } else {
    ForceComplete();
  }
  // Not `step`, since its set-up may have led on already.
  return _currentStep;
}

void TutorialNode::Supply() {
  if (_currentStep) Run(_currentStep->Supplies);
}

void TutorialNode::SetUpAnew() {
  // A step must be running, as the pointer is used without a test.
  LogTutorial("Setting up anew " + _currentStep->ToString());
  SetUp(*_currentStep);
}

void TutorialNode::SetUp(TutorialStep& step) {
  // This supplies the step that runs now. If a listener has led on since `step` was started, the
  // test below keeps its set-up action from running late.
  Supply();
  if (_currentStep.Get() == &step) Run(step.OnSetupAction);  // a gift may have led on already
}

void TutorialNode::ForceComplete() {
  LogTutorial("Completing Tutorial <b>" + ToString() + "</b>");
  // With a successor, the manager only records and queues here, and the successor starts after the
  // completion action. Without one, the next queued tutorial starts inside this call, before the
  // action.
  if (_tutorialManager) _tutorialManager->BubbleTutorialCompleted(*this);
  TriggerOnComplete();
  if (_tutorialManager && !_successor.empty()) _tutorialManager->StartNextQueuedTutorial();
}

void TutorialNode::TriggerOnComplete() {
  Run(_onCompleteAction);
  OnComplete(*this);
}

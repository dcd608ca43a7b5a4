/*
 * Stores a step's hooks and counts down its timer, while the owning node decides when to call
 * them. The Add methods return the step for chaining. The observer methods and AddTapToContinue
 * share one slot, so the last one called decides which deeds complete the step.
 */
#include "tutorial/runner/tutorial_step.h"

#include <algorithm>

#include "engine/core/data/text.h"
#include "engine/core/run/clock.h"

TutorialStep::TutorialStep(TutorialNode& parentTutorial, std::string stepName)
    : StepName(std::move(stepName)), _parentTutorial(parentTutorial) {}

TutorialStep& TutorialStep::AddSimpleObserveInteractionFunc(std::string_view watchInteractionID) {
  return AddMultiObserveInterationFunc({std::string(watchInteractionID)});
}

TutorialStep& TutorialStep::AddMultiObserveInterationFunc(std::vector<std::string> watchInteractionIDs) {
  return AddObserveInteractionFunc([watched = std::move(watchInteractionIDs)](std::string_view seen) {
    return std::ranges::any_of(watched, [&](const std::string& id) { return EqualsIgnoreCase(id, seen); });
  });
}

TutorialStep& TutorialStep::AddObserveInteractionFunc(ObserveInteractionHandler func) {
  ObserveInteractionFunc = std::move(func);
  return *this;
}

TutorialStep& TutorialStep::AddTapToContinue() {
  TapToContinue = true;
  return AddObserveInteractionFunc([](std::string_view) { return false; });
}

TutorialStep& TutorialStep::AddSkipIfFunc(std::function<bool()> skipFunc) {
  // DoneFunc takes over the function and SkipFunc gets a copy of it, so both ask the same test.
  SkipFunc = DoneFunc = std::move(skipFunc);
  return *this;
}

TutorialStep& TutorialStep::AddSupplies(Action supplies) {
  Supplies = std::move(supplies);
  return *this;
}

TutorialStep& TutorialStep::AddOnSetupAction(Action setupAction) {
  OnSetupAction = std::move(setupAction);
  return *this;
}

TutorialStep& TutorialStep::AddOnCompleteAction(Action completeAction) {
  OnCompleteAction = std::move(completeAction);
  return *this;
}

TutorialStep& TutorialStep::AwaitVisitor() {
  _awaitsVisitor = true;
  return *this;
}

void TutorialStep::SetAutoCompleteTimer(float delaySeconds) {
  _completeTimer = delaySeconds;
  IsAutoCompleteTimed = true;
}

bool TutorialStep::CheckAutoCompleteTimer() {
  if (!IsAutoCompleteTimed) return false;
  // Each call takes off one frame's time, so it must be called once a frame. With 1 second and
  // frames of 0.4, the third call returns true; a delay of zero ends at the first.
  _completeTimer -= Clock::Delta();
  return _completeTimer <= 0;
}

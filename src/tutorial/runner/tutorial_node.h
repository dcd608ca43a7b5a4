#pragma once
#include <list>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/run/event.h"
#include "tutorial/runner/tutorial_step.h"

class GuidanceController;
class InputController;
class InteractionEventManager;
struct ITutorialManager;

// A tutorial: an id and its steps, of which one runs at a time. The steps' actions may report deeds and start or
// complete tutorials, so a node can move on from inside its own advance.
//
//   node.AddStep("Pet").AddOnSetupAction(showHow).AddSimpleObserveInteractionFunc(PET_ANY).BuildStep()
//       .LeadsTo("FIRST_FEEDING");
class TutorialNode {
 public:
  explicit TutorialNode(std::string id) : ID(std::move(id)) {}
  TutorialNode(const TutorialNode&) = delete;

  const std::string ID;
  Event<TutorialNode&> OnComplete;  // after the completion action

  // --- building
  TutorialStep& AddStep(std::string name);
  TutorialStep& AddDelayStep(std::string name, float delaySeconds);
  // Ends with the next tap on a close button, or as soon as no window is open and no guide speaks.
  TutorialStep& AddWaitForMenusClosedStep(std::string stepName, Maybe<InteractionEventManager> interactionEventManager,
                                          Maybe<InputController> inputController, TutorialStep::Action showWay = {});
  TutorialNode& AddForceCompleteInteraction(std::string interactionID);      // ends the whole node; compared exactly
  TutorialNode& AddOnCompleteAction(TutorialStep::Action onCompleteAction);  // after the manager has gone on
  // One lesson in two parts: the next comes before all others that wait, and after the completion action.
  TutorialNode& LeadsTo(std::string tutorialID);
  TutorialNode& MustBeFinished();  // a player who gets nowhere is helped again and again, but no step is passed over

  // --- running
  void RegisterManagers(Maybe<GuidanceController> guidanceController) { _guidanceController = guidanceController; }
  void StartTutorial(ITutorialManager& tutorialManager) { _tutorialManager = &tutorialManager; }  // starts no step
  const std::string& Successor() const { return _successor; }
  bool MayPassOverSteps() const { return _mayPassOverSteps; }
  bool ObserveInteraction(std::string_view interactionID);  // true when it led on
  bool CheckAutoCompleteTimer();                            // once a frame; the same
  bool CheckIfDone();                                       // likewise
  void Supply();                                            // the running step, as SetUpAnew does too
  void SetUpAnew();
  void TriggerNextStep();  // starts the first step, or ends a tap-to-continue one
  void ForceCompleteStep() { GetNextStep(); }
  void ForceComplete();  // the step that ran stays, and another run of this node goes on from it

  Maybe<TutorialStep> CurrentStep() const { return _currentStep; }
  Maybe<TutorialStep> GetCurrentStep();  // starts the first when none runs

  std::string ToString() const { return "TutorialNode(" + ID + ")"; }

 private:
  Maybe<TutorialStep> GetNextStep();
  Maybe<TutorialStep> FindStepToStart();
  Maybe<TutorialStep> StartStep(Maybe<TutorialStep> step);
  void SetUp(TutorialStep& step);
  void TriggerOnComplete();

  std::list<TutorialStep> _stepList;
  std::vector<std::string> _forceCompleteInteractionIDs;
  TutorialStep::Action _onCompleteAction;
  std::string _successor;
  bool _mayPassOverSteps = true;
  Maybe<TutorialStep> _currentStep;
  Maybe<ITutorialManager> _tutorialManager;
  Maybe<GuidanceController> _guidanceController;
};

#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

class TutorialNode;

// One thing that a tutorial shows and waits for. It has one observer, one set-up, one completion and one skip test:
// each setter replaces what was there. Without an observer it ends by its timer or by force.
//
//   node.AddStep("Bake").AddOnSetupAction(pointAtOven).AddSimpleObserveInteractionFunc(KITCHEN_BAKE_START_ANY);
class TutorialStep {
 public:
  using Action = std::function<void()>;
  using ObserveInteractionHandler = std::function<bool(std::string_view interactionID)>;  // true completes the step

  TutorialStep(TutorialNode& parentTutorial, std::string stepName);
  TutorialStep(const TutorialStep&) = delete;

  const std::string StepName;  // delayed help and the shop's offers go by it

  TutorialStep& AddSimpleObserveInteractionFunc(std::string_view watchInteractionID);  // letter case is ignored
  TutorialStep& AddMultiObserveInterationFunc(std::vector<std::string> watchInteractionIDs);
  TutorialStep& AddObserveInteractionFunc(ObserveInteractionHandler func);
  TutorialStep& AddTapToContinue();  // only TriggerNextStep of the node leads on
  // The player has done it already, or can't any more: asked when the node gets here, and in every frame from then on.
  TutorialStep& AddSkipIfFunc(std::function<bool()> skipFunc);
  TutorialStep& AddSupplies(Action supplies);  // what the player needs for it, as often as they need it
  TutorialStep& AddOnSetupAction(Action setupAction);
  TutorialStep& AddOnCompleteAction(Action completeAction);
  TutorialStep& AwaitVisitor();  // somebody who comes unasked, and would else wait for the end of the tutorial
  void SetAutoCompleteTimer(float delaySeconds);
  TutorialNode& BuildStep() const { return _parentTutorial; }

  bool AwaitsVisitor() const { return _awaitsVisitor; }
  std::string ToString() const { return "TutorialStep(" + StepName + ")"; }

 private:
  friend class TutorialNode;
  bool CheckAutoCompleteTimer();

  TutorialNode& _parentTutorial;
  bool TapToContinue = false, IsAutoCompleteTimed = false, _awaitsVisitor = false;
  float _completeTimer = 0;  // seconds left; never wound up again
  ObserveInteractionHandler ObserveInteractionFunc;
  Action Supplies, OnSetupAction, OnCompleteAction;
  std::function<bool()> SkipFunc, DoneFunc;  // asked before it starts, and while it runs
};

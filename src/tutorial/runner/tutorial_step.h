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
  TutorialStep& AddTapToContinue();                             // only TriggerNextStep of the node leads on
  TutorialStep& AddSkipIfFunc(std::function<bool()> skipFunc);  // asked when the node gets here
  TutorialStep& AddOnSetupAction(Action setupAction);
  TutorialStep& AddOnCompleteAction(Action completeAction);
  void SetAutoCompleteTimer(float delaySeconds);
  TutorialNode& BuildStep() const { return _parentTutorial; }

  std::string ToString() const { return "TutorialStep(" + StepName + ")"; }

 private:
  friend class TutorialNode;
  bool CheckAutoCompleteTimer();

  TutorialNode& _parentTutorial;
  bool TapToContinue = false, IsAutoCompleteTimed = false;
  float _completeTimer = 0;  // seconds left; never wound up again
  ObserveInteractionHandler ObserveInteractionFunc;
  Action OnSetupAction, OnCompleteAction;
  std::function<bool()> SkipFunc;
};

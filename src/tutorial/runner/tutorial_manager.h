#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/core/run/container.h"
#include "tutorial/model/i_tutorial_manager.h"

class GameServerData;
class GuidanceController;
class IAnalytics;
class IGuidanceBlackoutManager;
class IGuidanceTargetManager;
class InputController;
class InteractionEventManager;
class ISceneLoader;
class TutorialEventBus;
class UnlockManager;
class Visitors;
struct TutorialData;

// Holds the scene's tutorials and hands every deed and every frame to the one that runs. Deeds that are reported
// while none runs are dropped. Whoever follows the hand in vain is helped on: no step can hold up a player for good.
class TutorialManager : public Tracked, public ITutorialManager {
 public:
  explicit TutorialManager(Container& container);
  void Initialise(Container& container);
  void Tick();

  Maybe<TutorialNode> CurrentTutorial() const override { return _currentTutorial.get(); }
  void AddTutorial(std::shared_ptr<TutorialNode> tutorial) override;
  const std::vector<std::shared_ptr<TutorialNode>>& Tutorials() const { return _tutorials; }

  void UnlockMilestones() override;
  void StartNextQueuedTutorial() override;
  void StartTutorial(std::string_view tutorialID, bool immediate) override;
  void ForceCompleteTutorial(std::string_view tutorialID) override;
  void ForceCompleteCurrentStep() override;

  void BubbleTutorialCompleted(TutorialNode& tutorialNode) override;
  void BubbleTutorialStepStarted(TutorialStep& step) override;
  void BubbleTutorialStepCompleted(TutorialStep& step) override;

 private:
  std::shared_ptr<TutorialNode> FindTutorial(std::string_view tutorialID) const;
  void Enqueue(const std::string& tutorialID, bool immediate);
  void StartTutorialNode(const std::shared_ptr<TutorialNode>& tutorial);
  void SetCurrentTutorial(const std::shared_ptr<TutorialNode>& tutorial);
  void RecordCompletion(const std::string& tutorialID);
  void KeepVisitorsWaiting(Visitors& visitors);
  void ClearPointers() const;
  void HelpOn(TutorialNode& tutorial);
  void ExplainHand();
  void HandleInteraction(std::string_view interactionID, int32_t count);
  void HandleTargetTouched();

  GameServerData& _gameServerData;
  TutorialData& _tutorialData;
  InteractionEventManager& _interactionEventManager;
  TutorialEventBus& _tutorialEventBus;
  UnlockManager& _unlockManager;
  IAnalytics& _analytics;
  const ISceneLoader& _sceneLoader;
  Maybe<GuidanceController> _guidanceController;
  Maybe<InputController> _inputController;
  Maybe<IGuidanceTargetManager> _pointer;  // only in the sanctuary: the studio's hand is the stream's own
  Maybe<IGuidanceBlackoutManager> _blackout;

  std::vector<std::shared_ptr<TutorialNode>> _tutorials;
  std::shared_ptr<TutorialNode> _currentTutorial;
  int32_t _touches = 0;        // of what the hand points at, in the running step
  double _latestTouch = 0;     // likewise
  bool _wasSetUpAnew = false;  // likewise
  bool _isExplained = false;   // likewise: by a guide, or by a line of help
  double _stepBegan = 0;
  bool _initialized = false;  // it listens to deeds
};

#pragma once
#include <memory>
#include <string_view>

#include "engine/core/run/event.h"

class TutorialNode;
class TutorialStep;

// Runs the scene's tutorials, one at a time, from a queue in the saved game. Starting, advancing and completing nest
// inside one call. Of a tutorial under way only its id is saved: the next scene begins it anew.
//
//   _tutorialManager.StartTutorial("CRAFTING", true);
struct ITutorialManager {
  virtual ~ITutorialManager() = default;

  Event<TutorialNode&> OnTutorialStarted, OnTutorialCompleted;
  Event<TutorialNode&, TutorialStep&> OnTutorialStepStarted, OnTutorialStepCompleted;

  virtual Maybe<TutorialNode> CurrentTutorial() const = 0;
  virtual void AddTutorial(std::shared_ptr<TutorialNode> tutorial) = 0;  // replaces one of the same id

  // For a scene's master, in this order.
  virtual void UnlockMilestones() = 0;         // each completed tutorial is a temporary milestone
  virtual void StartNextQueuedTutorial() = 0;  // "START" until that is completed

  // Queues it, also a completed one, and runs it unless another runs; `immediate` only puts it at the queue's front.
  virtual void StartTutorial(std::string_view tutorialID, bool immediate) = 0;
  virtual void ForceCompleteTutorial(std::string_view tutorialID) = 0;
  virtual void ForceCompleteCurrentStep() = 0;

  // For the nodes.
  virtual void BubbleTutorialCompleted(TutorialNode& tutorialNode) = 0;
  virtual void BubbleTutorialStepStarted(TutorialStep& step) = 0;
  virtual void BubbleTutorialStepCompleted(TutorialStep& step) = 0;
};

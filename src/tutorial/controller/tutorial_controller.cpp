/*
 * Links unlocks to tutorials and gets started tutorials moving. An unlock only asks the manager to
 * start one; the first step is triggered when the manager reports the start.
 */
#include "tutorial/controller/tutorial_controller.h"

#include "quests/model/unlock_manager.h"
#include "tutorial/model/i_tutorial_manager.h"
#include "tutorial/runner/tutorial_node.h"

TutorialController::TutorialController(Container& container) : _tutorialManager(container.Get<ITutorialManager>()) {
  _tutorialManager.OnTutorialStarted.Add<&TutorialController::HandleOnTutorialStarted>(*this);
  container.Get<UnlockManager>().OnUnlock.Add<&TutorialController::HandleOnTutorialUnlock>(*this);
}

void TutorialController::HandleOnTutorialStarted(TutorialNode& tutorial) { tutorial.TriggerNextStep(); }

// Other unlocks start nothing. The two names can't be derived from each other: "FLAVOR_FUNC" leads
// to "FLAVOURS".
void TutorialController::HandleOnTutorialUnlock(const std::string& unlock) {
  if (unlock == "WORKSHOP_FUNC") _tutorialManager.StartTutorial("CRAFTING", true);
  if (unlock == "FLAVOR_FUNC") _tutorialManager.StartTutorial("FLAVOURS", true);
  if (unlock == "COLOR_FUNC") _tutorialManager.StartTutorial("COLORS", true);
}

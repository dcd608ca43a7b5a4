/*
 * Creates the tutorials, registers them with the manager and supplies the short helpers that the
 * scripts are written with. A build method asks Tutorial for a node, then hangs steps and
 * callbacks on it; the manager runs them later. Those callbacks hold a plain pointer to the
 * factory and work through its toolkit members, so the factory must live as long as they can be
 * called.
 */
#include "tutorial/scripts/tutorial_factory.h"

#include "app/state/game_server_data.h"
#include "dogs/model/dog_model.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/unlock_manager.h"
#include "tutorial/model/i_tutorial_manager.h"
#include "tutorial/scripts/toolkit/tutorial_items.h"
#include "ui/hud/button_manager.h"
#include "ui/hud/input_controller.h"
#include "ui/scenes/i_scene_loader.h"

// The kitchen gate keeps a reference to _guide, so _guide has to stay declared before _kitchen:
// members are built in the order of their declaration, not of this list.
TutorialFactory::TutorialFactory(Container& container)
    : _container(container),
      _tutorialManager(container.Get<ITutorialManager>()),
      _gameServerData(container.Get<GameServerData>()),
      _guide(container),
      _supplies(container),
      _mack(container),
      _boxes(container),
      _kitchen(container, _guide) {}

void TutorialFactory::BuildTutorials() {
  BuildStartupTutorials();
  BuildProfileTutorial();
  BuildFlavourTutorials();
  BuildColorTutorials();
  BuildLiveStreamStartTutorial();
  BuildLiveStreamEndTutorials();
}

// Tutorials name their successors by ID, so a link may point forward: STORY2_POST leads to
// KITCHEN, which isn't built until the next call.
void TutorialFactory::BuildStartupTutorials() {
  BuildArrivalTutorials();
  BuildCareTutorials();
  BuildWoofBookTutorials();
  BuildDetailTutorials();
  BuildSecondStoryTutorials();
  BuildUnpackingTutorials();
  BuildKitchenTutorials();
  BuildShopTutorials();
  BuildDonationTutorials();
  BuildSecondDogTutorial();
  BuildMessageTutorials();
  BuildToDoTutorials();
  BuildWorkshopTutorials();
  BuildBedTutorials();
  BuildDressingTutorials();
  BuildChecklistTutorial();
}

// --- the scripts' words

TutorialNode& TutorialFactory::Tutorial(std::string id) {
  // The node is registered while still empty, and the caller fills it through the reference. That
  // reference is good only because the manager keeps a share; the local pointer ends with this
  // method.
  const auto tutorial = std::make_shared<TutorialNode>(std::move(id));
  _tutorialManager.AddTutorial(tutorial);
  return *tutorial;
}

void TutorialFactory::WaitForMenus(TutorialNode& tutorial, std::string stepName,
                                   const std::vector<Pointer>& ways) const {
  // The ways are copied into the callback, which outlives the caller's list. The input controller
  // may be null in a scene that has none, whereas the event manager is required.
  tutorial.AddWaitForMenusClosedStep(std::move(stepName), &_container.Get<InteractionEventManager>(),
                                     _container.Find<InputController>(), [=, this] { _guide.Point(ways); });
}

void TutorialFactory::UnlockButton(ButtonIDs button) const {
  _container.Get<ButtonManager>().UnlockButton(button, true);
}

void TutorialFactory::UnlockMilestone(const std::string& milestone) const {
  _container.Get<UnlockManager>().UnlockMilestone(milestone);
}

// Steps check their conditions when an interaction is observed, so a script can also report a
// made-up ID merely to have them look.
void TutorialFactory::Report(std::string_view interactionID) const {
  _container.Get<InteractionEventManager>().ObserveInteraction(interactionID, 1);
}

bool TutorialFactory::IsInSanctuary() const { return _container.Get<ISceneLoader>().IsInSanctuary(); }

void TutorialFactory::SetDesire(Maybe<DogModel> dog, DogDesireState desire) const {
  if (dog) dog->SetTutorialForcedDesire(desire);
}

void TutorialFactory::EnsureWeHaveAToy() const {
  _supplies.EnsureWeHaveItem(ToyItemID, 1);
  // When InZone finds no dog, only the player's stock is seen to.
  if (const auto mack = _mack.InZone()) mack->RemoveToy();
}

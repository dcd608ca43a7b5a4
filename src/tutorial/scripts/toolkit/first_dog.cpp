/*
 * Finds dogs for the tutorials and puts them into the state a lesson needs. A dog is reached in
 * two ways: as the saved model in the game data, or through the controller of a dog in the zone.
 * Targets, camera and loyalty go through the controller, while locks, strokes and meals work on
 * whichever model the caller hands in.
 */
#include "tutorial/scripts/toolkit/first_dog.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "dogs/controller/life/dog_list_controller.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "engine/scene/objects/object.h"
#include "tutorial/scripts/toolkit/tutorial_items.h"
#include "world/view/interfaces/i_camera_dragger.h"

Maybe<DogModel> FirstDog::Saved() const { return _container.Get<GameServerData>().DogData.GetDog(TUTORIAL_DOG).get(); }

Maybe<DogModel> FirstDog::InZone() const {
  const auto controller = Controller();
  return controller ? &controller->Dog() : nullptr;
}

Handle<DogController> FirstDog::Controller() const { return ControllerOf(TUTORIAL_DOG); }

Handle<DogController> FirstDog::ControllerOf(std::string_view dogID) const {
  const auto dogs = _container.Find<DogListController>();
  return dogs ? dogs->GetDogController(dogID) : nullptr;
}

void FirstDog::TakeOverTarget(GuidanceTargetName name) const {
  const auto controller = Controller();
  if (!controller || !controller->DogViewInteract()) return;
  controller->DogViewInteract()->GetTransform().ForEachInChildren<IGuidanceTargetCore>([name](auto& target) {
    // The ID is overridden with itself: the name doesn't change, but registering again makes this
    // dog's target the current holder.
    if (target.ID() == NameOf(name)) target.OverrideID(target.ID()).Register();
  });
}

void FirstDog::BringIntoView() const {
  const auto controller = Controller();
  const auto camera = _container.Find<ICameraDragger>();
  if (!camera || !controller || !controller->DogViewInteract()) return;
  const Vector2 place = controller->DogViewInteract()->GetTransform().Position();
  if (!camera->ShowsWell(place)) camera->MoveToPoint(place);
}

void FirstDog::Lock(Maybe<DogModel> dog) {
  if (dog) dog->SetInteractionDisabled(true);
}

void FirstDog::Release(Maybe<DogModel> dog) {
  if (dog) dog->SetInteractionDisabled(false);
}

void FirstDog::AllowStroke(Maybe<DogModel> dog) {
  // Caps the charges at one below the maximum: with a maximum of 5, 5 becomes 4 and 3 stays 3.
  if (dog) dog->SetCurrentPettingCharges(std::min(dog->CurrentPettingCharges(), dog->MaxPettingCharges() - 1));
}

void FirstDog::AllowMeal(Maybe<DogModel> dog) {
  // One item is taken out, and only if no feed charge remains. The emptiness test must come before
  // front().
  if (dog && dog->FeedChargesRemaining() <= 0 && !dog->StomachItems().empty())
    dog->RemoveStomachItem(dog->StomachItems().front());
}

// What waits already counts, or a restart would give it twice. With nothing to collect the step would never end.
void FirstDog::BoostLoyaltyCollectionForDog(std::string_view dogID, bool boostToLevel) const {
  const auto controller = ControllerOf(dogID);
  if (!controller) return;
  DogModel& dog = controller->Dog();
  // With a limit of 100 and 30 XP, 70 are missing to the level and 20 to half of it. If 25 already
  // wait, 45 are given for the full level. At 60 XP the half is passed, and the minimum of 1
  // applies.
  const int32_t missing = dog.CurrentLevelXPLimit() / (boostToLevel ? 1 : 2) - dog.LevelXP;
  dog.GiveDogTutorialLoyalty(static_cast<float>(std::max(missing, 1)) - dog.AccumulatedLoyaltyToClaim);
}

void FirstDog::BringStory(std::string_view storyID) const {
  // The story's ID only decides whether a boost is needed. A yarn that already waits is left to be
  // taken first.
  const auto mack = InZone();
  if (mack && !mack->IsQuestYarnCompleted(storyID) && !mack->GetWaitingYarn())
    BoostLoyaltyCollectionForDog(TUTORIAL_DOG, true);
}

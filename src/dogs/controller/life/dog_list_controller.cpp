/*
 * Turns the saved list of active dogs into one controller for each dog of the current zone, and
 * follows that list through its added and removed events. Setup first notes every saved dog in
 * _awaitedDogs; a dog is struck off when its controller has loaded, when it needs none or when it
 * is removed, and the last one raises OnLoadingComplete. The remaining methods search CurrentDogs
 * or pass a switch on to every controller in it.
 */
#include "dogs/controller/life/dog_list_controller.h"

#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "dogs/controller/life/dog_focus_controller.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "dogs/view/interfaces/i_dog_view_world.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/objects/object.h"
#include "world/view/interfaces/i_camera_dragger.h"

DogListController::DogListController(Container& container)
    : _gameServerData(container.Get<GameServerData>()),
      _gameLocalData(container.Get<GameLocalData>()),
      _defaultDogControllerFactory(container.Get<DogController::Factory>()),
      _dogControllerFactory(_defaultDogControllerFactory),
      _dogFocusController(container.Get<DogFocusController>()),
      _loadingUI(container) {}

void DogListController::SetupController() {
  DogsList& dogs = _gameServerData.DogData.ActiveDogs;
  _loadingUI.SetFeedbackText("LOOKING_FOR_DOGS");
  for (const auto& dog : dogs) {
    if (dog->UnlockState != DogUnlockStates::InWorld) PlaceNewDog(*dog);
    _awaitedDogs.push_back(dog.get());
  }
  // This needs a loop of its own, because a dog that lives elsewhere counts as loaded at once.
  // With A elsewhere and B here, a single loop would find the awaited list empty after A and
  // announce completion before B was added.
  for (const auto& dog : dogs) AddDogController(dog);
  dogs.OnItemAdded.Add<&DogListController::AddDogController>(*this);
  dogs.OnItemRemoved.Add<&DogListController::RemoveDogController>(*this);
  // Without dogs HandleDogLoaded is never reached, so completion has to be announced here.
  if (!dogs.Any()) OnLoadingComplete();
}

// It arrives wherever the player is, but its crate stands where the first dog lives.
void DogListController::PlaceNewDog(DogModel& dog) const {
  // A finished quest story counts as having arrived. For the first dog in the list the assignment
  // below then leaves its zone as it was.
  const bool hasArrived = !dog.CompletedQuestYarns.empty();
  dog.CurrentZone =
      hasArrived ? _gameServerData.DogData.ActiveDogs[0]->CurrentZone : _gameServerData.ZoneData.CurrentZone;
}

// Nobody waits for a dog that lives elsewhere, or for one that the table has lost.
void DogListController::AddDogController(const std::shared_ptr<DogModel>& dog) {
  const std::string& zone = _gameServerData.ZoneData.CurrentZoneActual();
  if (dog->CurrentZoneActual().empty()) dog->CurrentZone = _gameServerData.ZoneData.CurrentZone;
  if (dog->CurrentZoneActual() != zone || !dog->Description) return HandleDogLoaded(*dog);

  const std::shared_ptr<DogController> controller = _dogControllerFactory(dog);
  CurrentDogs.Add(controller);
  controller->OnDogZoomed.Add<&DogListController::DogController_OnDogFocused>(*this);
  // The handlers and the interaction lock are set before the controller is initialised, so that a
  // load which ends during initialisation is still heard. The raw pointer stays valid because the
  // controller shares ownership of the model.
  controller->OnLoadingComplete.Add(*this, [this, dog = dog.get()] { HandleDogLoaded(*dog); });
  controller->EnableInteractions(!_lockInteractions);
  InitialiseChildController(*controller);
}

void DogListController::HandleDogLoaded(const DogModel& dog) {
  // A dog that came after the start, or that reports again, isn't in the list: erase returns 0 and
  // the event isn't raised a second time.
  if (std::erase(_awaitedDogs, &dog) == 0 || !_awaitedDogs.empty()) return;
  _loadingUI.SetFeedbackText("FOUND_ALL_DOGS");
  OnLoadingComplete();
}

void DogListController::RemoveDogController(const std::shared_ptr<DogModel>& dog) {
  if (const Handle<DogController> controller = GetDogController(*dog)) {
    CurrentDogs.Remove(std::static_pointer_cast<DogController>(controller->shared_from_this()));
    controller->Destroy();
  }
  // A dog that is removed while it loads must be struck off too, or the loading would wait for it
  // forever.
  HandleDogLoaded(*dog);
}

// Removal shortens the list, so the last index is worked out afresh on each turn. SharedDog
// returns its own pointer, which keeps the model alive while its controller is destroyed. The
// saved list isn't changed here.
void DogListController::ClearAllDogs() {
  while (CurrentDogs.Any()) RemoveDogController(CurrentDogs[CurrentDogs.Count() - 1]->SharedDog());
}

void DogListController::SetControllerFactory(DogController::Factory factory) {
  _dogControllerFactory = factory ? std::move(factory) : _defaultDogControllerFactory;
}

// Finding a dog

Handle<DogController> DogListController::GetDogController(const DogModel& dog) const {
  for (const auto& controller : CurrentDogs)
    if (&controller->Dog() == &dog) return controller.get();
  return nullptr;
}

Handle<DogController> DogListController::GetDogController(std::string_view dogID) const {
  for (const auto& controller : CurrentDogs)
    if (controller->ID() == dogID) return controller.get();
  return nullptr;
}

bool DogListController::IsDogOnScreen(std::string_view dogID) const {
  const Handle<DogController> controller = GetDogController(dogID);
  return controller && controller->DogViewWorld() && controller->DogViewWorld()->IsOnScreen();
}

Handle<DogController> DogListController::GetClosestDog(Vector2 target) const {
  return GetClosest(target,
                    [](const IDogViewInteract& view, Vector2) -> Vector2 { return view.GetTransform().Position(); });
}

// A dog is reached from its paws up, or what is dropped on one that lies goes to its neighbour.
Handle<DogController> DogListController::GetClosestDogInteraction(Vector2 target) const {
  return GetClosest(target, [](const IDogViewInteract& view, Vector2 item) -> Vector2 {
    const Vector2 top = view.GetInteractPos();
    // With paws at y 1 and the interaction point at 3, an item at 2 is measured at its own height,
    // one at 5 against 3 and one at 0 against 1. Sideways the distance always runs to the
    // interaction point.
    return {top.x, std::min(top.y, std::max(item.y, view.GetTransform().Position().y))};
  });
}

Handle<DogController> DogListController::GetClosest(Vector2 target, PlaceFor placeOf) const {
  DogController* closest = nullptr;
  float least = 0;
  for (const auto& controller : CurrentDogs) {
    if (controller->Dog().UnlockState != DogUnlockStates::InWorld || !controller->DogViewInteract()) continue;
    const float distance = Distance(target, placeOf(*controller->DogViewInteract(), target));
    // The value in least means nothing until a first dog has been found. On a tie the earlier dog
    // stays: distances 3, 2, 2 choose the second.
    if (closest && distance >= least) continue;
    closest = controller.get();
    least = distance;
  }
  return closest;
}

void DogListController::ShowSomebody(ICameraDragger& camera) const {
  const auto placeOf = [](const DogController* dog) -> Vector2 {
    return dog->DogViewInteract()->GetTransform().Position();
  };
  // Dogs without a view are left out first, since placeOf reads the view unchecked.
  std::vector<const DogController*> dogs;
  for (const auto& controller : CurrentDogs)
    if (controller->DogViewInteract()) dogs.push_back(controller.get());
  if (dogs.empty() || std::ranges::any_of(dogs, [&](const auto* dog) { return camera.ShowsWell(placeOf(dog)); }))
    return;
  const auto wanting = std::ranges::find_if(
      dogs, [](const auto* dog) { return dog->Dog().CalcCurrentDesire() != DogDesireState::None; });
  camera.SetCameraPosition(placeOf(wanting == dogs.end() ? dogs.front() : *wanting), Camera::Main()->Size);
}

// Focus

void DogListController::EnableInteractions(bool isEnabled) {
  Log::Plain(std::string("Setting dog interactions ") + (isEnabled ? "enabled" : "disabled"));
  // Kept as well as passed on, because AddDogController applies it to dogs that join later.
  _lockInteractions = !isEnabled;
  for (const auto& controller : CurrentDogs) controller->EnableInteractions(isEnabled);
}

void DogListController::CloseAnyDogUI() {
  for (const auto& controller : CurrentDogs) controller->CloseInteractionFocus();
}

void DogListController::CheckForStartDogZoom() {
  if (!_gameLocalData.FocusOnDog.empty()) Log::Plain("Need to zoom on " + std::exchange(_gameLocalData.FocusOnDog, ""));
}

void DogListController::DogController_OnDogFocused(DogController& focusedController, bool isFocused) {
  // If the reporting dog is the one already in focus, the locks stay as they are. Otherwise every
  // controller gets the flag, the reporting one included. OnDogFocused is raised either way.
  if (_dogFocusController.GetFocusedDogController().Get() != &focusedController.Dog())
    for (const auto& controller : CurrentDogs) controller->LockForFocus(isFocused);
  OnDogFocused(isFocused);
}

/*
 * Switches interactables on at random and off again when their time is up. One list holds the
 * candidates, another the running timers. Timers are started and removed by OnInteractableChanged
 * and not where the switching is done, so one that other code switches is handled like one picked
 * here. UpdateController drives it: the cooldown, perhaps a pick, then the timers and what has
 * expired.
 */
#include "world/controller/cleanup/interaction_controller.h"

#include <algorithm>

#include "content/tables/constants_manager.h"
#include "engine/core/run/clock.h"
#include "utility/collections/list_extensions.h"
#include "world/controller/furniture/map_furniture_controller.h"
#include "world/controller/furniture/map_furniture_item_controller.h"

InteractionController::InteractionController(Container& container)
    : _mapFurnitureController(container.Get<MapFurnitureController>()),
      _constantsManager(container.Get<ConstantsManager>()) {}

void InteractionController::SetupController() {
  auto& furniture = _mapFurnitureController.FurnitureControllers;
  for (const auto& piece : furniture) AddInteractable(*piece);
  furniture.OnItemAdded.Add(*this, [this](const auto& piece) { AddInteractable(*piece); });
  furniture.OnItemRemoved.Add(*this, [this](const auto& piece) { RemoveInteractable(*piece); });
}

void InteractionController::StartController() {
  ControllerBase::StartController();
  // The first pick comes a tenth of a second after the start, not after a full cooldown.
  ResetCooldown();
}

void InteractionController::AddInteractable(IInteractableController& interactable) {
  // A second entry would double the chance of being picked.
  if (!interactable.IsValidInteractable() || std::ranges::count(_interactableItems, Handle(&interactable))) return;
  _interactableItems.emplace_back(&interactable);
  interactable.OnInteractableChanged.Add<&InteractionController::HandleOnInteractableChanged>(*this);
}

// One that has ended already equals all others that have, which go with it.
void InteractionController::RemoveInteractable(IInteractableController& interactable) {
  // It is forgotten here, not switched off.
  interactable.OnInteractableChanged.Remove<&InteractionController::HandleOnInteractableChanged>(*this);
  const Handle removed(&interactable);
  std::erase(_interactableItems, removed);
  std::erase_if(_activeInteractableItems, [&](const InteractableTimer& timer) { return timer.Controller == removed; });
}

// Unlike the random pick, this doesn't ask IsAvailableForInteraction. Handles whose object has
// ended are passed over.
void InteractionController::ForceInteractable(std::string_view itemID, bool isInteractable) {
  const auto found =
      std::ranges::find_if(_interactableItems, [&](const auto& one) { return one && one->ID() == itemID; });
  if (found == _interactableItems.end())
    return Log::Warning("Unable to find " + std::string(itemID) + " to ForceInteractable");
  (*found)->SetInteractable(isInteractable);
}

void InteractionController::UpdateController() {
  _newInteractableCooldown -= Clock::Delta();
  if (_newInteractableCooldown <= 0) {
    // The overshoot isn't carried over, so a long frame brings one pick at most.
    _newInteractableCooldown = _constantsManager.Game.InteractableCooldown;
    ActivateRandomInteractable();
  }
  for (InteractableTimer& timer : _activeInteractableItems) timer.Timer -= Clock::Delta();
  DisableExpired();
}

// There is no second pick: the fuller the room, the less is added.
void InteractionController::ActivateRandomInteractable() {
  const Handle<IInteractableController> picked = ListExtensions::RandomItem(_interactableItems);
  if (picked && picked->IsAvailableForInteraction()) picked->SetInteractable(true);
}

// Each one's report takes its timer out of the list.
void InteractionController::DisableExpired() {
  std::erase_if(_activeInteractableItems, [](const InteractableTimer& timer) { return !timer.Controller; });
  // Collected first, because SetInteractable(false) comes back to HandleOnInteractableChanged,
  // which erases from the list that is walked here.
  std::vector<Handle<IInteractableController>> expired;
  for (const InteractableTimer& timer : _activeInteractableItems)
    if (timer.Timer <= 0) expired.push_back(timer.Controller);
  // Tested again, as switching one off may end another.
  for (const auto& interactable : expired)
    if (interactable) interactable->SetInteractable(false);
  // Takes out what is still expired because no report came, or it would be switched off again in
  // the next frame.
  std::erase_if(_activeInteractableItems, [](const InteractableTimer& timer) { return timer.Timer <= 0; });
}

void InteractionController::HandleOnInteractableChanged(IInteractableController& interactable, bool isInteractable) {
  if (isInteractable)
    return _activeInteractableItems.push_back({&interactable, _constantsManager.Game.InteractableLifetime});
  // New timers are appended, so the first match is the oldest. There may be none, if it was
  // switched off without having been on.
  const auto first = std::ranges::find(_activeInteractableItems, Handle(&interactable), &InteractableTimer::Controller);
  if (first != _activeInteractableItems.end()) _activeInteractableItems.erase(first);
}

/*
 * Keeps three lists of controllers: waiting to start, running and waiting to be forgotten.
 * Registering and deregistering only fill the waiting lists, and LateTick moves the entries on.
 * Both ticks do nothing until DeferredGameStart has set up the master controller.
 */
#include "app/controllers/controller_manager.h"

void ControllerManager::DeferredGameStart(ControllerBase& masterGameController) {
  _masterGameController = masterGameController.shared_from_this();
  masterGameController.InitialiseController(*this);
  // Comes after the set-up, so no tick sees a half-built tree.
  _isStarted = true;
}

void ControllerManager::DestroyMasterController() {
  if (const auto master = std::exchange(_masterGameController, nullptr)) master->Destroy();
}

void ControllerManager::RegisterController(ControllerBase& controller) {
  _controllersToAdd.push_back(controller.shared_from_this());
}
void ControllerManager::DeregisterController(ControllerBase& controller) {
  _controllersToRemove.push_back(controller.shared_from_this());
}

// The list only changes in the late tick, so whoever is destroyed on the way still gets this frame.
void ControllerManager::Tick() {
  if (!_isStarted) return;
  for (const auto& controller : _updateControllers) Frame::Guard([&] { controller->UpdateController(); });
}

void ControllerManager::LateTick() {
  if (!_isStarted) return;
  // Whoever registers during these starts lands in the emptied list and waits for the next late
  // tick. A controller whose start fails is never updated.
  for (auto& controller : std::exchange(_controllersToAdd, {}))
    if (Frame::Guard([&] { controller->StartController(); })) _updateControllers.push_back(std::move(controller));
  // Includes those started just now, so their first LateUpdateController comes before their first
  // UpdateController.
  const std::size_t count = _updateControllers.size();
  for (std::size_t i = 0; i < count; ++i) Frame::Guard([&] { _updateControllers[i]->LateUpdateController(); });
  ForgetDestroyed();
}

void ControllerManager::ForgetDestroyed() {
  for (const auto& controller : std::exchange(_controllersToRemove, {})) {
    // Finds controllers that joined and were destroyed within this same late tick. Earlier ones
    // have left this list by now.
    std::erase(_controllersToAdd, controller);
    std::erase(_updateControllers, controller);
    if (controller->_parent) std::erase(controller->_parent->_childControllers, controller);
  }
}

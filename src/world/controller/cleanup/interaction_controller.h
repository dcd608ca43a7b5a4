#pragma once
#include <string_view>
#include <vector>

#include "app/controllers/controller_base.h"
#include "world/controller/cleanup/i_interactable_controller.h"

class ConstantsManager;
class MapFurnitureController;

// Now and then something happens in the sanctuary: at a fixed interval one of all interactables, messes and furniture
// alike, is switched on for a while.
class InteractionController : public ControllerBase {
 public:
  explicit InteractionController(Container& container);

  void AddInteractable(IInteractableController& interactable);  // unless it never can be one
  void RemoveInteractable(IInteractableController& interactable);
  void ForceInteractable(std::string_view itemID, bool isInteractable);
  void ResetCooldown() { _newInteractableCooldown = 0.1f; }

  void StartController() override;
  void UpdateController() override;

 protected:
  void SetupController() override;

 private:
  struct InteractableTimer {
    Handle<IInteractableController> Controller;
    float Timer;  // seconds left
  };
  void ActivateRandomInteractable();
  void DisableExpired();
  void HandleOnInteractableChanged(IInteractableController& interactable, bool isInteractable);

  MapFurnitureController& _mapFurnitureController;
  const ConstantsManager& _constantsManager;
  std::vector<Handle<IInteractableController>> _interactableItems;
  std::vector<InteractableTimer> _activeInteractableItems;  // the oldest first
  float _newInteractableCooldown = 0;
};

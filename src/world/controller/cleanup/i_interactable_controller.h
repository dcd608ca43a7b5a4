#pragma once
#include <string>

#include "engine/core/run/event.h"

// What the InteractionController may bring to life for a while: a mess, a toy box with something in it.
struct IInteractableController {
  virtual ~IInteractableController() = default;

  Event<IInteractableController&, bool> OnInteractableChanged;  // after each SetInteractable

  virtual std::string ID() const = 0;
  virtual void SetInteractable(bool isEnabled) = 0;
  virtual bool IsInteractable() const = 0;             // it is switched on
  virtual bool IsAvailableForInteraction() const = 0;  // it may be now
  virtual bool IsValidInteractable() const = 0;        // it may ever be
};

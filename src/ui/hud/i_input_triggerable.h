#pragma once
#include "ui/hud/contextual_open_params.h"

// A window that the HUD opens without knowing it.
struct IInputTriggerable {
  virtual ~IInputTriggerable() = default;
  virtual void Open(const ContextualOpenParams& openParams) = 0;
  virtual void Close() = 0;
  virtual bool IsOpen() const = 0;  // from the wish on, also while it is loading
};

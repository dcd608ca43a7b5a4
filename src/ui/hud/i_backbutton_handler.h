#pragma once
#include <cstdint>

// A window's answer to the back key; it makes itself known to the BackButtonManager.
struct IBackbuttonHandler {
  virtual ~IBackbuttonHandler() = default;
  virtual bool TriggerBackButton() = 0;              // whether it did something
  virtual int32_t CanvasOrder() const { return 0; }  // of what it is seen on
};

#pragma once
#include "engine/core/run/event.h"

// What controllers may know of any view; a feature's own interfaces add what its view shows and tells:
//
//   struct IKitchenView : virtual IView, virtual ICloseRequester { ... };
struct IView {
  virtual ~IView() = default;
  virtual void DestroySelf() {}  // a window's goes with its scene in any case
};

struct ICloseRequester {
  virtual ~ICloseRequester() = default;
  Event<> OnCloseRequested;  // whoever opened the window closes it
};

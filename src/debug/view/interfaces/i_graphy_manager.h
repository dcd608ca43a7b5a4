#pragma once
#include <functional>

#include "ui/i_view.h"

// The frame-rate overlay. It is a root of the lasting scene.
struct IGraphyManager : virtual IView {
  virtual void MoveToBottomRight() = 0;
};

struct GraphyManagerFactory : std::function<Handle<IGraphyManager>()> {
  using function::function;
};

#pragma once
#include "engine/scene/objects/component.h"
#include "ui/hud/i_backbutton_handler.h"

// A part of a window that answers the back key, in scenes that have one.
class WindowBackKey : public Component, public IBackbuttonHandler {
 public:
  void Initialise(Container& container) override;
  int32_t CanvasOrder() const override;
};

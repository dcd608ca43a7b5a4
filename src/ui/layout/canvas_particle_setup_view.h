#pragma once
#include "engine/scene/drawing/canvas.h"

// Puts its canvas among the sorting layers, on "UIOverlay", so that particles and other things of the world can be
// drawn between its parts. It then lies below every overlay.
// Nothing in the game uses it yet.
class CanvasParticleSetupView : public Component {
 public:
  void Initialise(Container&) override {
    Canvas& canvas = *Owner().Get<Canvas>();
    canvas.Type = Canvas::Kind::Camera;
    canvas.Layer = SortingLayer::Named("UIOverlay");
  }

 private:
  DESCRIBE()
};

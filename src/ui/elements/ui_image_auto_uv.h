#pragma once
#include "engine/core/run/clock.h"
#include "engine/scene/drawing/image.h"

// Lets the pattern of a tiled picture drift.
// Nothing in the game uses it yet.
class UIImageAutoUV : public Component {
 public:
  Vector2 Speed{0.2f, 0.2f};  // pictures a second

  void OnStart() override { _image = Owner().Get<Image>(); }
  void OnUpdate() override {
    if (_image) _image->Shift = _image->Shift + Speed * Clock::Delta();
  }

 private:
  Handle<Image> _image;
  DESCRIBE(Speed)
};

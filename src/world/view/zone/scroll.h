#pragma once
#include <cmath>

#include "engine/core/run/clock.h"
#include "engine/scene/drawing/sprite_view.h"

// Lets the pattern of the tiled picture on its object drift sideways: a brook, or clouds behind a window.
class Scroll : public Component {
 public:
  float Speed = 0.3f;  // whole pictures a second

  void OnStart() override { _picture = Owner().Get<SpriteView>(); }
  void OnUpdate() override { _picture->Shift = {static_cast<float>(std::fmod(Clock::Time() * Speed, 1)), 0}; }

 private:
  Handle<SpriteView> _picture;
  DESCRIBE(Speed)
};

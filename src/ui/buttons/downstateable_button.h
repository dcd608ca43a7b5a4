#pragma once
#include <vector>

#include "engine/scene/drawing/sprite_view.h"
#include "engine/scene/touch/touch.h"

// Beside a button in the world: its pictures are darker while it is pressed.
// Nothing in the game uses it yet.
class DownstateableButton : public Component, public IPressHandler, public IHoverHandler {
 public:
  void OnDisable() override { Restore(); }

 private:
  void OnPress(Touch&) override;
  void OnRelease(Touch&) override { Restore(); }
  void OnEnter(Touch&) override {}
  void OnLeave(Touch&) override { Restore(); }
  void Restore();

  std::vector<Handle<SpriteView>> _spritesToDarkenOnTap;
  float _tapDarkness01 = 0.2f;
  std::vector<Color> _spritesOriginalColors;  // while it is pressed
  DESCRIBE(_spritesToDarkenOnTap, _tapDarkness01)
};

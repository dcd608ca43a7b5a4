#pragma once
#include "engine/scene/drawing/sprite_view.h"
#include "stories/stage/view/interfaces/i_scenery_views.h"

// The picture behind a story, in the child "BackgroundImage", as high as the camera's first view. Where the camera
// looks past its edges it goes on as in a mirror, so that no swipe, shake or wide screen shows the void.
class DogInteractionBackgroundView : public Component, public virtual IDogInteractionBackgroundView {
 public:
  Task SetBackground(std::string bundleId, std::string spriteName) override;
  void SetPosition(Vector2 position) override { Owner().SetPosition(position); }

  void Initialise(Container& container) override;
  void OnDraw(Painter& painter) override;

 private:
  void Show(SpriteRef sprite);

  Handle<SpriteView> _backgroundImage;
  float _cameraDefaultSize = 0;  // its whole height
};

#pragma once
#include "engine/scene/drawing/image.h"

// An arrow on a canvas that follows something in the world, and waits at the edge of a rectangle while that is outside.
//
//   <offscreenArrow bounds="SafeArea"/>
//   _arrow->TargetTransform = &dog.GetTransform();
// Nothing in the game uses it yet.
class OffscreenIndicatorUI : public Component {
 public:
  Handle<Object> TargetTransform;
  Handle<Object> BoundingRect;
  Handle<Image> ToDisable;  // only seen at the edge, with DisableWhenOnScreen
  bool DisableWhenOnScreen = false;
  bool RotateWhenOffscreen = true;  // its upper side turns away from the target
  Vector2 Offset;                   // from the target, in the world

  void OnLateUpdate() override;

 private:
  DESCRIBE(TargetTransform, BoundingRect, ToDisable, DisableWhenOnScreen, RotateWhenOffscreen, Offset)
};

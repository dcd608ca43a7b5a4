#pragma once
#include <algorithm>

#include "engine/scene/drawing/camera.h"
#include "engine/scene/files/references.h"
#include "world/view/interfaces/i_camera_dragger.h"

// A camera on a tripod, in place of a CameraDragger: it stays as the scene's file has set it up, whoever would move
// it. Only where the screen is wider than the zone, it comes closer.
//
//   <FixedCamera MainCamera="Camera"/>
class FixedCamera : public Component, public ICameraDragger {
 public:
  Vector2 ScreenToWorldPosition(Vector2 screen) const override { return MainCamera->View().ScreenToWorld(screen); }
  Vector2 WorldToScreenPosition(Vector2 world) const override { return MainCamera->View().WorldToScreen(world); }

  void SetCameraPosition(Vector2, float) override {}
  void SetBoundingRect(const Rect& backgroundRect) override {
    _bounds = backgroundRect;
    _place = MainCamera->Owner().Position();
    _size = MainCamera->Size;
  }
  void LockCamera(bool) override {}
  void ZoomToPoint(Vector2, Callback<> onZoomComplete) override { onZoomComplete(); }
  void UnFocus(Callback<> onUnfocusComplete) override { onUnfocusComplete(); }
  void MoveToPoint(Vector2, float, Callback<> onMoveComplete) override { onMoveComplete(); }

  void OnUpdate() override {
    if (_size == 0) return;
    const float aspect = MainCamera->View().Aspect();
    MainCamera->Size = std::min(_size, _bounds.width / aspect / 2);
    const float width = MainCamera->Size * aspect;
    const float x = std::max(_bounds.x + width, std::min(_place.x, _bounds.MaxX() - width));
    MainCamera->Owner().SetPosition(Vector2{x, _place.y});
  }

 private:
  Handle<Camera> MainCamera;
  Rect _bounds;
  Vector2 _place;
  float _size = 0;  // until there is a zone
  DESCRIBE(MainCamera)
};

#pragma once
#include "engine/scene/drawing/camera.h"
#include "engine/scene/files/references.h"
#include "world/view/interfaces/i_camera_dragger.h"

// A camera on a tripod, in place of a CameraDragger: it stays as the scene's file has set it up, whoever would move
// it.
//
//   <FixedCamera MainCamera="Camera"/>
class FixedCamera : public Component, public ICameraDragger {
 public:
  Vector2 ScreenToWorldPosition(Vector2 screen) const override { return MainCamera->View().ScreenToWorld(screen); }
  Vector2 WorldToScreenPosition(Vector2 world) const override { return MainCamera->View().WorldToScreen(world); }

  void SetCameraPosition(Vector2, float) override {}
  void SetBoundingRect(const Rect&) override {}
  void LockCamera(bool) override {}
  void ZoomToPoint(Vector2, Callback<> onZoomComplete) override { onZoomComplete(); }
  void UnFocus(Callback<> onUnfocusComplete) override { onUnfocusComplete(); }
  void MoveToPoint(Vector2, float, Callback<> onMoveComplete) override { onMoveComplete(); }

 private:
  Handle<Camera> MainCamera;
  DESCRIBE(MainCamera)
};

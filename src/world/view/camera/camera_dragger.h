#pragma once
#include <optional>

#include "engine/scene/drawing/camera.h"
#include "engine/scene/files/references.h"
#include "engine/scene/touch/touch.h"
#include "world/view/interfaces/i_camera_dragger.h"

// The camera over a zone: follows the finger with some inertia, zooms with two fingers or the wheel, and never
// leaves the zone. It stands above all that belongs to the zone, so that a drag which nobody there wants is its.
class CameraDragger : public Component, public ICameraDragger, public IDragHandler, public IWheelHandler {
 public:
  Handle<Camera> MainCamera;

  Vector2 ScreenToWorldPosition(Vector2 screenPosition) const override;
  Vector2 WorldToScreenPosition(Vector2 worldPosition) const override;
  bool ShowsWell(Vector2 position) const override;
  void SetCameraPosition(Vector2 position, float zoomLevel) override;
  void ZoomToPoint(Vector2 zoomPos, Callback<> onZoomComplete) override;
  void LockCamera(bool lockCam) override { _lockCamera = lockCam; }
  void UnFocus(Callback<> onUnfocusComplete) override { onUnfocusComplete(); }
  void MoveToPoint(Vector2 position, float speed, Callback<> onMoveComplete) override;
  void SetBoundingRect(const Rect& backgroundRect) override;

  void OnBeginDrag(Touch& touch) override;
  void OnDrag(Touch& touch) override;
  void OnWheel(float notches, Vector2 world) override;
  void OnUpdate() override;

 private:
  struct Journey {  // that the game sends the camera on, not the player
    Vector2 from, to;
    float fromSize, toSize;
    float duration;
    Callback<> onComplete;
    float time = 0;
  };

  bool IsDraggable(const Touch& touch) const;
  void Travel();
  void Pinch();
  void Glide();
  void Zoom(float size);
  void Apply(Vector2 position);

  std::optional<Rect> _bounds;  // nothing moves before
  bool _lockCamera = false;
  std::optional<Journey> _journey;

  Vector2 _velocity;
  std::optional<Vector2> _dragged;        // how far the finger has drawn the world in this frame
  std::optional<float> _fingersDistance;  // in the last frame, if there were two
  DESCRIBE(MainCamera)
};

#pragma once
#include "engine/core/run/callback.h"
#include "engine/core/run/event.h"
#include "engine/core/values/values.h"

// The camera over the sanctuary, which the player drags and zooms. Only scenes with a zone have one.
struct ICameraDragger {
  virtual ~ICameraDragger() = default;

  Event<Vector2, float, float> OnViewScroll;  // its place, its size, and the share of the way to the zone's edge
  Event<> OnCameraDragged;
  Event<> OnCameraSentAway;  // a slow move only follows whom the player turned to

  virtual Vector2 ScreenToWorldPosition(Vector2 screenPosition) const = 0;
  virtual Vector2 WorldToScreenPosition(Vector2 worldPosition) const = 0;
  virtual bool ShowsWell(Vector2) const { return true; }  // with room beside it for a dog that stands there
  virtual void SetCameraPosition(Vector2 position, float zoomLevel) = 0;
  virtual void ZoomToPoint(Vector2 zoomPos, Callback<> onZoomComplete = {}) = 0;
  virtual void LockCamera(bool lockCam) = 0;  // against the player only
  virtual void UnFocus(Callback<> onUnfocusComplete = {}) = 0;
  virtual void MoveToPoint(Vector2 position, float speed = 0, Callback<> onMoveComplete = {}) = 0;  // 0: quickly
  virtual void SetBoundingRect(const Rect& backgroundRect) = 0;
};

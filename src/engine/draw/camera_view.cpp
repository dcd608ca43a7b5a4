/*
 * Converts points between screen, viewport and world, and hands a draw list to the current
 * Renderer. The viewport is the step between the other two, and World gives the rectangle that its
 * 0 to 1 stands for. Results are worked out from the fields at each call, so a changed field
 * counts at once.
 */
#include "engine/draw/camera_view.h"

#include "engine/core/log/errors.h"
#include "engine/draw/renderer.h"

// In pixels, not in parts of the screen: the left half of 1080 by 1920 gives 540 / 1920.
float CameraView::Aspect() const {
  return static_cast<float>(Screen.x) * Viewport.width / (static_cast<float>(Screen.y) * Viewport.height);
}

Rect CameraView::World() const {
  const float width = 2 * Size * Aspect();
  return {Position.x - width / 2, Position.y - Size, width, 2 * Size};
}

// One number serves both directions, since World takes its width from Aspect.
float CameraView::PixelsPerUnit() const { return static_cast<float>(Screen.y) * Viewport.height / (2 * Size); }

// Not clamped: a point outside the viewport gives less than 0 or more than 1.
Vector2 CameraView::ScreenToViewport(Vector2 screen) const {
  return {(screen.x / static_cast<float>(Screen.x) - Viewport.x) / Viewport.width,
          (screen.y / static_cast<float>(Screen.y) - Viewport.y) / Viewport.height};
}
Vector2 CameraView::ViewportToScreen(Vector2 viewport) const {
  return {(Viewport.x + viewport.x * Viewport.width) * static_cast<float>(Screen.x),
          (Viewport.y + viewport.y * Viewport.height) * static_cast<float>(Screen.y)};
}
Vector2 CameraView::ViewportToWorld(Vector2 viewport) const {
  const Rect world = World();
  return {world.x + viewport.x * world.width, world.y + viewport.y * world.height};
}
Vector2 CameraView::WorldToViewport(Vector2 point) const {
  const Rect world = World();
  return {(point.x - world.x) / world.width, (point.y - world.y) / world.height};
}
Vector2 CameraView::ScreenToWorld(Vector2 screen) const { return ViewportToWorld(ScreenToViewport(screen)); }
Vector2 CameraView::WorldToScreen(Vector2 world) const { return ViewportToScreen(WorldToViewport(world)); }

void CameraView::Draw(DrawList& list, Ground ground) const {
  const Vector2 corner = ViewportToScreen({0, 0}), end = ViewportToScreen({1, 1});
  Renderer::Current().Draw(list, *this, {corner.x, corner.y, end.x - corner.x, end.y - corner.y},
                           ground == Ground::Clear);
}

Picture CameraView::Capture(DrawList& list, Vector2Int size) const {
  if (size.x <= 0 || size.y <= 0) throw OutOfRangeError("size");
  return Renderer::Current().DrawPicture(list, *this, size);
}

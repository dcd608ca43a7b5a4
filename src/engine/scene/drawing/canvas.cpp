/*
 * Fits an interface to what its camera sees and maps its lengths into the world. Size takes the
 * shape from the camera's view, Scale compares its height with that of the view, and ToWorld joins
 * the scale with the camera's position. Fit runs once at the start and again in each update, so
 * the element follows a change of camera or screen.
 */
#include "engine/scene/drawing/canvas.h"

#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/objects/surroundings.h"

Handle<Camera> Canvas::GetCamera() const { return _camera ? _camera : Camera::Main(); }

Vector2 Canvas::Size() const {
  const Handle<Camera> camera = GetCamera();
  if (!camera) return Reference;
  const float aspect = camera->View().Aspect();
  // One side keeps its reference length and the other grows: an aspect of 0.5 gives 1080 x 2160,
  // one of 1 gives 1920 x 1920.
  return aspect > Reference.x / Reference.y ? Vector2{Reference.y * aspect, Reference.y}
                                            : Vector2{Reference.x, Reference.x / aspect};
}

float Canvas::Scale() const {
  const Handle<Camera> camera = GetCamera();
  // Size is half the view's height, hence the 2: a Size of 960 over a canvas height of 1920 makes
  // 1.
  return camera ? 2 * camera->View().Size / Size().y : 1;
}

Affine Canvas::ToWorld() const {
  const Handle<Camera> camera = GetCamera();
  const float scale = Scale();
  const Vector2 middle = camera ? camera->View().Position : Vector2{};
  return {scale, 0, 0, scale, middle.x, middle.y};
}

Handle<Canvas> Canvas::Of(const Object& object) { return object.GetInParents<Canvas>(); }

void Canvas::Initialise(Container&) {
  Owner().GetOrAdd<RectTransform>();
  // ToWorld then places the object; one of kind World is left out and keeps its own place.
  if (Type != Kind::World) Owner().SetSpace(this);
  Fit();
}

void Canvas::OnUpdate() { Fit(); }

void Canvas::Fit() {
  if (Type != Kind::World) Owner().GetRect()->SetOwnSize(Size());
}

void Canvas::Surround(Surroundings& below) const {
  below.Order = {Type == Kind::Overlay ? SortingLayer::Overlay : Layer.Index, Order, 0};
  below.IsInterface = true;
  // Joined, not set: a canvas can't undo the deafness that comes from above.
  below.IsDeaf |= IsDeaf;
}

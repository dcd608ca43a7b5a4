/*
 * Keeps the enabled cameras in two lists, one in the order they were switched on and one by Depth,
 * and draws the scenes through them. Enabling and disabling change both lists together; Main
 * searches the first and DrawAll walks the second. Whether for the window or for a picture, the
 * layout is brought up to date first, then a Painter fills a draw list, and the view turns that
 * list into pixels.
 */
#include "engine/scene/drawing/camera.h"

#include "engine/core/log/errors.h"
#include "engine/scene/drawing/canvas.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/drawing/painter.h"
#include "engine/scene/layout/layout.h"
#include "engine/scene/objects/object.h"
#include "engine/scene/objects/object_life.h"

namespace {

std::vector<Camera*> enabled;  // the latest last
std::vector<Camera*> byDepth;  // the lowest first

}  // namespace

// Refills one member and returns a reference to it, so the next call on the same camera overwrites
// what an earlier one gave.
const CameraView& Camera::View() const {
  _view.Position = Owner().Position();
  _view.Size = Size;
  _view.Screen = Display::Size();
  _view.Layers = Layers.Bits;
  _view.Background = Background;
  return _view;
}

Handle<Camera> Camera::Main() {
  // The search runs from the back, so of two enabled main cameras the later one wins.
  const auto main = std::find_if(enabled.rbegin(), enabled.rend(),
                                 [](const Camera* camera) { return camera->IsMain && camera->IsAlive(); });
  return main == enabled.rend() ? nullptr : *main;
}

void Camera::OnEnable() {
  // Thrown before either list is touched, so a refused camera leaves no pointer behind.
  if (Canvas::Of(Owner())) throw InvalidOperationError("A camera can't lie in a canvas: " + Owner().Path());
  enabled.push_back(this);
  // Behind those of equal Depth: of two cameras at 0 the later enabled draws second. Depth is read
  // for the order only here, so set it before enabling.
  byDepth.insert(std::upper_bound(byDepth.begin(), byDepth.end(), this,
                                  [](const Camera* a, const Camera* b) { return a->Depth < b->Depth; }),
                 this);
}

void Camera::OnDisable() {
  std::erase(enabled, this);
  std::erase(byDepth, this);
}

Picture Camera::Capture(Vector2Int size) { return Capture(View(), size); }

Picture Camera::Capture(const CameraView& view, Vector2Int size) {
  ObjectLife::StartWaiting();  // what the caller has just switched on is in it
  Layout::Update();
  DrawList list;
  list.Begin();
  Painter(list, view).PaintAll();
  return view.Capture(list, size);
}

void Camera::DrawAll() {
  Layout::Update();
  static DrawList list;
  for (const Camera* camera : byDepth) {
    list.Begin();
    Painter(list, camera->View()).PaintAll();
    camera->View().Draw(list, camera->Clears ? CameraView::Ground::Clear : CameraView::Ground::Keep);
  }
  list.Begin();  // lets go of the pictures: if the scene ends now, the next one needs their room
}

#include "stories/stage/view/scenery/dog_interaction_camera_view.h"

#include <algorithm>

#include "engine/core/run/frame.h"
#include "engine/motion/tween.h"

namespace {

constexpr float ShakeSeconds = 2, ShakeDegrees = 10;
constexpr Vector2 ShakeWay{0.5f, 0};
constexpr float LeastZoomLevel = 0.01f;  // a camera that shows nothing has no room for the box, and takes no taps

}  // namespace

// Whoever moves on the stage in the course of a frame finds it straight.
void DogInteractionCameraView::Initialise(Container&) {
  _camera = Owner().Get<Camera>();
  Frame::Add(Step::Input, *this, [this] { TurnStage(0); });
}

Task DogInteractionCameraView::Shake() {
  Tween::ShakePosition(Owner(), ShakeWay, ShakeSeconds);
  Tween::ShakeRotation(Owner(), ShakeDegrees, ShakeSeconds);
  co_await Seconds(ShakeSeconds);
}

Task DogInteractionCameraView::MoveToPosition(Vector2 position, float speed) {
  co_await Tween::Move(Owner(), position, speed, Ease::Linear);
}

Task DogInteractionCameraView::Zoom(Vector2 position, float zoomLevel, float timer) {
  Tween::Move(Owner(), position, timer);
  co_await Tween::To(*_camera, &Camera::Size, zoomLevel < 0 ? 1 : std::max(zoomLevel, LeastZoomLevel), timer);
}

void DogInteractionCameraView::OnLateUpdate() { TurnStage(-Owner().LocalRotation()); }

// Around the middle of the view.
void DogInteractionCameraView::TurnStage(float degrees) {
  if (degrees == _stage->LocalRotation()) return;
  const Vector2 middle = Owner().Position();
  _stage->SetLocalRotation(degrees);
  _stage->SetPosition(Vector2());
  _stage->SetPosition(middle - _stage->ToWorld(middle));
}

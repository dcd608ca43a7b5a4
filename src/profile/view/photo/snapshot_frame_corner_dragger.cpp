/*
 * Resizes the frame by the finger's way since the last event, and ends the gesture on a second
 * finger or at the bounds.
 */
#include "profile/view/photo/snapshot_frame_corner_dragger.h"

#include "engine/scene/drawing/canvas.h"

namespace {
float Resized(float side, float by) {
  constexpr float TooShort = 200;
  // A side of 210 that should lose 20 stays at 210, because 190 isn't above 200.
  return side + by > TooShort ? side + by : side;
}
}  // namespace

void SnapshotFrameCornerDragger::OnDrag(Touch& touch) {
  if (Touches::All().size() >= 2) return Touches::EndGesture(touch.Finger);
  const Vector2 point = PointOf(touch), moved = point - std::exchange(_oldDragPoint, point);
  const Vector2 size = _parentRectTransform->SizeDelta();
  // The handle sits at the bottom, so a falling y makes the frame taller.
  _parentRectTransform->SetSizeDelta({Resized(size.x, moved.x), Resized(size.y, -moved.y)});
  // The bounds can be checked only with the new size in place, so it is tried first and taken back
  // if it fails.
  if (IsInsideBounds()) return;
  _parentRectTransform->SetSizeDelta(size);
  Touches::EndGesture(touch.Finger);
}

Vector2 SnapshotFrameCornerDragger::PointOf(const Touch& touch) const {
  return touch.World() * (1 / Canvas::Of(Owner())->Scale());
}

bool SnapshotFrameCornerDragger::IsInsideBounds() const {
  const Rect frame = _parentRectTransform->WorldBounds(), bounds = _bounds->WorldBounds();
  return std::min({frame.x - bounds.x, frame.y - bounds.y, bounds.MaxX() - frame.MaxX(),
                   bounds.MaxY() - frame.MaxY()}) >= _edgeBuffer;
}

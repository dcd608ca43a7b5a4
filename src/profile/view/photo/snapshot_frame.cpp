/*
 * Moves the frame along with a single finger, and while nobody holds it pulls it back a little in
 * each update.
 */
#include "profile/view/photo/snapshot_frame.h"

#include "engine/scene/drawing/canvas.h"

void SnapshotFrame::OnBeginDrag(Touch& touch) {
  _dragOffset = Owner().ToLocal(touch.World());
  _isBeingDragged = true;
}

void SnapshotFrame::OnDrag(Touch& touch) {
  if (Touches::All().size() < 2) Owner().SetPosition(touch.World() - _dragOffset * Canvas::Of(Owner())->Scale());
}

void SnapshotFrame::OnUpdate() {
  if (_isBeingDragged) return;
  const Rect frame = Owner().GetRect()->WorldBounds(), bounds = _bounds->WorldBounds();
  // With the defaults, a margin of 50 lacks 25 of the 75 and gives a pull of 5; from a margin of
  // 70 on, the frame rests.
  const auto pull = [this](float margin) {
    const float overshoot = _edgeBuffer - margin;
    return overshoot > _threshold ? overshoot * _returnSpeed : 0;
  };
  const Vector2 way{pull(frame.x - bounds.x) - pull(bounds.MaxX() - frame.MaxX()),
                    pull(frame.y - bounds.y) - pull(bounds.MaxY() - frame.MaxY())};
  if (way != Vector2{}) Owner().SetLocalPosition(Vector2(Owner().LocalPosition()) + way);
}

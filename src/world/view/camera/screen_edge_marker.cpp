/*
 * Places a marker at its anchor or, when the subject is out of sight, at a screen edge.
 * PositionAttention first clamps the anchor into the visible rectangle, then shifts that place for
 * the upper, lower or side edge, and last reports the result through OnPlaced.
 */
#include "world/view/camera/screen_edge_marker.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float NaturalCameraSize = 1280;  // at which a marker is as large as it was drawn
constexpr float AboveBottom = 100, BelowTop = 200, SideDrop = 0.33f;

bool IsInside(float viewport) { return viewport > 0 && viewport < 1; }

}  // namespace

bool ScreenEdgeMarker::IsOnScreen() const {
  const Vector2 place = Camera::Main()->View().WorldToViewport(Vector2(Subject->Position()) + SubjectOffset);
  return IsInside(place.x) && IsInside(place.y);
}

int32_t ScreenEdgeMarker::IsAboveOrBelowCamera() const {
  const Vector2 place = Camera::Main()->View().WorldToViewport(Subject->Position());
  // A subject beyond a corner counts as beside.
  if (!IsInside(place.x)) return 0;
  return place.y < 0.2f ? -1 : place.y > 0.8f ? 1 : 0;
}

void ScreenEdgeMarker::PositionAttention() {
  const Handle<Camera> camera = Camera::Main();
  if (!camera) return;
  const CameraView& view = camera->View();
  // A view of size 640 halves the marker, which then looks the same on screen.
  const float scale = view.Size / NaturalCameraSize;
  // An unbound marker keeps its place and sends no OnPlaced.
  if (!IsBoundToScreen) return Owner().SetLocalScale(scale);

  const Rect seen = view.World();
  const Vector2 anchor = (Anchor ? Anchor : Subject)->Position();
  Vector3 place{std::clamp(anchor.x, seen.x, seen.MaxX()), std::clamp(anchor.y, seen.y, seen.MaxY()), 0};
  Placement placement{Side::OnScreen, 0};
  if (!IsOnScreen()) {
    if (const int32_t level = IsAboveOrBelowCamera()) {
      place.x = view.Position.x;
      place.y += level < 0 ? AboveBottom : -BelowTop;
      placement = {level < 0 ? Side::Below : Side::Above, std::abs(place.y - anchor.y)};
      // With the lower edge at 0, the anchor at -400 and the default factor, place.y is 100, the
      // distance 500 and z 0.5.
      place.z = placement.Distance * DepthFactor;
    } else {
      place.y = view.Position.y - SideDrop * view.Size + SideLift * scale;
      placement = {anchor.x < view.Position.x ? Side::Left : Side::Right, std::abs(place.x - anchor.x)};
      place.z = placement.Distance * SideDepthFactor;
    }
  }
  Owner().SetPosition(place);
  Owner().SetLocalScale({placement.Where == Side::Right ? -scale : scale, scale, 1});
  OnPlaced(placement);
}

/*
 * Each time the marker is placed, shifts the picture from the marker's position, first into the
 * camera's bounds and then clear of the HUD.
 */
#include "dogs/view/dog/kept_in_sight.h"

#include <algorithm>
#include <cmath>

#include "ui/hud/hud_cover.h"
#include "utility/scene/camera_extensions.h"
#include "world/view/camera/screen_edge_marker.h"

namespace {

// How far what reaches from a to b must move to lie between least and most.
float WayIn(float a, float b, float least, float most) {
  // From 90 to 130 within 0 to 100 gives 0 - 30 = -30; what already fits gives 0.
  return std::max(least - std::min(a, b), 0.f) + std::min(most - std::max(a, b), 0.f);
}

}  // namespace

void KeptInSight::Initialise(Container&) {
  Owner().GetInParents<ScreenEdgeMarker>()->OnPlaced.Add(*this, [this](ScreenEdgeMarker::Placement) { MoveIn(); });
}

void KeptInSight::MoveIn() {
  // Measured from the marker, not from this object, so the last shift doesn't add to the next.
  const Object& marker = *Owner().Parent();
  const Rect seen = CameraExtensions::OrthographicBounds(Camera::Main());
  const Vector2 a = marker.ToWorld({Area.x, Area.y}), b = marker.ToWorld({Area.MaxX(), Area.MaxY()});
  Vector2 way{WayIn(a.x, b.x, seen.x, seen.MaxX()), WayIn(a.y, b.y, seen.y, seen.MaxY())};
  const Rect within{std::min(a.x, b.x) + way.x, std::min(a.y, b.y) + way.y, std::abs(b.x - a.x), std::abs(b.y - a.y)};
  way.x += HudCover::WayClear(within, seen.Center().x);
  Owner().SetPosition(Vector2(marker.Position()) + way);
}

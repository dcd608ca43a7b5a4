/*
 * Places the owner on the target each frame, clamped to the bounding rectangle, then switches the
 * image and turns the arrow as the flags ask.
 */
#include "ui/hud/offscreen_indicator_ui.h"

#include <cmath>
#include <numbers>

#include "engine/scene/layout/rect_transform.h"

void OffscreenIndicatorUI::OnLateUpdate() {
  if (!TargetTransform || !BoundingRect) return;
  const Rect box = Existing(BoundingRect->GetRect())->WorldBounds();
  const Vector2 target = TargetTransform->ToWorld({}) + Offset;
  const Vector2 place{std::clamp(target.x, box.x, box.MaxX()), std::clamp(target.y, box.y, box.MaxY())};
  Owner().SetPosition(place);

  constexpr float Rim = 0.05f;
  // Clamping puts an outside target exactly on the edge, so the rectangle is shrunk to leave the
  // edge out.
  const Rect inside{box.x + Rim, box.y + Rim, box.width - 2 * Rim, box.height - 2 * Rim};
  if (DisableWhenOnScreen && ToDisable) ToDisable->SetEnabled(!inside.Contains(place));

  if (!RotateWhenOffscreen) return;
  // From a little below, so that it stands upright over the target.
  const Vector2 up = place - (target - Vector2{0, 25});
  // Over the target, up is {0, 25}, which gives 0 degrees.
  Owner().SetRotation(std::atan2(-up.x, up.y) * 180 / std::numbers::pi_v<float>);
}

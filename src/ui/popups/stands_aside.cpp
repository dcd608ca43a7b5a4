#include "ui/popups/stands_aside.h"

#include <utility>

#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/canvas.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/touch/touch.h"
#include "ui/buttons/refuses_tapping_on.h"

namespace {

constexpr float Reach = 180;  // of a thumb that taps on
constexpr float Above = 300;  // the guidance's line of help
constexpr float Below = 60;

// Where it lies once the popup has come in.
Rect AreaIn(const Object& stage, const RectTransform& rect) {
  const auto corners = rect.WorldCorners();
  const Vector2 low = stage.ToLocal(corners[0]), high = stage.ToLocal(corners[2]);
  return {low.x, low.y, high.x - low.x, high.y - low.y};
}

}  // namespace

void StandsAside::OnCreate() { _place = Owner().GetRect()->AnchoredPosition(); }

void StandsAside::OnLateUpdate() {
  if (!std::exchange(_hasJustCome, false)) return;
  Owner().GetRect()->SetAnchoredPosition(_place);
  Layout::Update();
  Owner().GetRect()->SetAnchoredPosition(_place + Vector2{0, WayFromThumb()});
}

float StandsAside::WayFromThumb() const {
  const Object &canvas = Canvas::Of(Owner())->Owner(), &stage = *Owner().Parent();
  const Vector2 thumb = canvas.ToLocal(Camera::Main()->View().ScreenToWorld(Touches::Pointer()));
  const Rect reached = {thumb.x - Reach, thumb.y - Reach, 2 * Reach, 2 * Reach};
  float up = 0, down = 0;
  Owner().ForEachInChildren<RefusesTappingOn>([&](const RefusesTappingOn& answer) {
    const Rect area = AreaIn(stage, *answer.Owner().GetRect());
    if (!answer.IsActive() || !area.Overlaps(reached)) return;
    up = std::max(up, reached.MaxY() - area.y);
    down = std::max(down, area.MaxY() - reached.y);
  });
  const Rect room = canvas.GetRect()->GetRect(), area = AreaIn(stage, *Owner().GetRect());
  const bool fitsAbove = area.MaxY() + up <= room.MaxY() - Above, fitsBelow = area.y - down >= room.y + Below;
  if (fitsAbove && (up <= down || !fitsBelow)) return up;
  return fitsBelow ? -down : 0;
}

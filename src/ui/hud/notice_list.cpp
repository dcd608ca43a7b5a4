#include "ui/hud/notice_list.h"

#include <algorithm>

#include "engine/core/run/clock.h"
#include "engine/scene/drawing/canvas.h"
#include "engine/scene/layout/rect_transform.h"
#include "ui/hud/kept_readable.h"

namespace {

constexpr float GlideRate = 10;  // the share of the way that is left, in a second
constexpr float Gap = 12;

}  // namespace

void NoticeList::OnCreate() { _highest = Owner().GetRect()->AnchoredPosition().y; }

void NoticeList::OnLateUpdate() { Move(std::min(1.f, GlideRate * Clock::Delta())); }

void NoticeList::Move(float share) {
  RectTransform& list = *Owner().GetRect();
  const Canvas& canvas = *Canvas::Of(Owner());
  const Vector2 from = list.AnchoredPosition();
  Rect notices = list.WorldBounds();
  notices.y += (_highest - from.y) * canvas.Scale();
  const float way = KeptReadable::WayBelow(notices, canvas.Order) / canvas.Scale();
  const Vector2 to{from.x, _highest - (way > 0 ? way + Gap : 0)};
  if (from != to) list.SetAnchoredPosition(Distance(from, to) < 1 ? to : Lerp(from, to, share));
}

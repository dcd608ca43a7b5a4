/*
 * Keeps the list clear of readable marks: OnCreate stores its highest place, Place works out the
 * target from that, OnStart jumps there and OnLateUpdate glides.
 */
#include "ui/hud/notice_list.h"

#include "engine/scene/drawing/canvas.h"
#include "engine/scene/layout/rect_transform.h"
#include "ui/hud/kept_readable.h"
#include "ui/layout/glide.h"

void NoticeList::OnCreate() { _highest = Owner().GetRect()->AnchoredPosition().y; }

void NoticeList::OnStart() { Owner().GetRect()->SetAnchoredPosition(Place()); }

void NoticeList::OnLateUpdate() {
  RectTransform& list = *Owner().GetRect();
  list.SetAnchoredPosition(Glide(list.AnchoredPosition(), Place()));
}

Vector2 NoticeList::Place() const {
  constexpr float Gap = 12;
  const RectTransform& list = *Owner().GetRect();
  const Canvas& canvas = *Canvas::Of(Owner());
  const Vector2 now = list.AnchoredPosition();
  Rect notices = list.WorldBounds();
  notices.x += _aside * canvas.Scale();
  // Measured as if hanging at its highest; measured where it hangs, a lowered list would find
  // itself clear and climb back.
  notices.y += (_highest - now.y) * canvas.Scale();
  const float way = KeptReadable::WayBelow(notices, canvas.Order) / canvas.Scale();
  return {now.x, _highest - (way > 0 ? way + Gap : 0)};
}

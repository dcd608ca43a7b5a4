/*
 * Moves the children towards slots worked out anew from their order on each update: the first at
 * 0, each next one Spacing higher. No slot is stored, so removing a child needs no further call.
 */
#include "livestream/view/play/live_stream_request_positioner.h"

#include "engine/core/run/clock.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/objects/object.h"
#include "utility/curves/value_interpolator.h"

void LiveStreamRequestPositioner::PlaceLast() const {
  const std::vector<Object*>& cards = Owner().Children();
  if (cards.size() < 2) return;
  const Vector2 before = cards[cards.size() - 2]->GetRect()->AnchoredPosition();
  // With a Spacing of 100 and the card before it at y 230, the new one starts at 330 and not at
  // its final slot.
  cards.back()->GetRect()->SetAnchoredPosition(before + Vector2{0, Spacing});
}

void LiveStreamRequestPositioner::OnUpdate() {
  Vector3 place;
  for (const Object* child : Owner().Children()) {
    RectTransform& card = *Existing(child->GetRect());
    const Vector2 now = card.AnchoredPosition();
    const Vector3 next = ValueInterpolator::Interpolate(place, {now.x, now.y, 0}, Clock::Delta());
    card.SetAnchors({}, {});
    card.SetAnchoredPosition({next.x, next.y});
    place.y += Spacing;
  }
}

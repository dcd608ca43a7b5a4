#include "livestream/view/play/live_stream_request_positioner.h"

#include "engine/core/clock.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/objects/object.h"
#include "utility/curves/value_interpolator.h"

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

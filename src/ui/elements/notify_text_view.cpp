#include "ui/elements/notify_text_view.h"

#include "engine/core/clock.h"
#include "engine/scene/layout/rect_transform.h"

void NotifyTextView::OnStart() { _start = Owner().GetRect()->AnchoredPosition(); }

// Like a thing on a soft spring, which is still on its way when the time is over.
void NotifyTextView::OnUpdate() {
  _time += Clock::Delta();
  if (_time >= DeathTimer) return Owner().Destroy();
  const float share = 2 * _time / DeathTimer;
  Owner().GetRect()->SetAnchoredPosition(_start + Vector2{0, FloatDistance * (1 - (1 + share) * std::exp(-share))});
}

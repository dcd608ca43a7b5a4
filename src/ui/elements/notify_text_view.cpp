/*
 * Makes short notices from a template and lets them rise until their time is over, when they
 * destroy themselves. The Factory sets text and place right after copying. OnStart takes that
 * place as the start of the rise, so a later move would be overwritten by the next OnUpdate.
 */
#include "ui/elements/notify_text_view.h"

#include "engine/core/run/clock.h"
#include "engine/motion/clip_player.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/layout/rect_transform.h"

NotifyTextView& NotifyTextView::Factory::Create(const std::string& text, Object& parent) const {
  NotifyTextView& toast = *_toast.Copy(parent).Get<NotifyTextView>();
  toast.SetText(text);
  toast.SetTextPosition();
  return toast;
}

NotifyTextView& NotifyTextView::Factory::Create(const std::string& text, Vector2 worldPosition, float deathTimer,
                                                Object& parent) const {
  NotifyTextView& toast = Create(text, parent);
  toast.Owner().SetPosition(worldPosition);
  // Fits the clip to the new lifetime: a template of 2.5 seconds shown for 5 plays at half speed.
  // It needs the template's DeathTimer, so it comes before that is replaced.
  if (const auto fade = toast.Owner().Get<ClipPlayer>()) fade->Speed = toast.DeathTimer / std::max(deathTimer, 0.1f);
  toast.DeathTimer = deathTimer;
  return toast;
}

void NotifyTextView::SetText(const std::string& text) {
  if (!text.empty()) Owner().GetInChildren<Label>()->SetText(text);
}

void NotifyTextView::SetTextPosition() {
  RectTransform& rect = *Owner().GetRect();
  rect.SetAnchoredPosition(rect.AnchoredPosition() - Vector2{0, 250});
}

void NotifyTextView::OnStart() { _start = Owner().GetRect()->AnchoredPosition(); }

// Like a thing on a soft spring, which is still on its way when the time is over.
void NotifyTextView::OnUpdate() {
  _time += Clock::Delta();
  // A DeathTimer of 0 ends here, before the division by it.
  if (_time >= DeathTimer) return Owner().Destroy();
  const float share = 2 * _time / DeathTimer;
  // At the end share is 2, and 1 - 3 * exp(-2) is about 0.59, so a FloatDistance of 200 lifts it
  // by about 119.
  Owner().GetRect()->SetAnchoredPosition(_start + Vector2{0, FloatDistance * (1 - (1 + share) * std::exp(-share))});
}

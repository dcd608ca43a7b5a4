/*
 * Creates the notice on the canvas's own object, then takes over only the view's y, so the notice
 * keeps its own x.
 */
#include "shop/view/purchase_refusal.h"

#include "engine/scene/drawing/canvas.h"
#include "engine/scene/layout/rect_transform.h"
#include "ui/elements/notify_text_view.h"

void ShowRefusal(const std::string& reason, Object& view) {
  if (reason.empty()) return;
  Object& window = Canvas::Of(view)->Owner();
  Object& notice = view.GetContainer().Get<NotifyTextView::Factory>().Create(reason, window).Owner();
  notice.SetPosition(Vector2{notice.Position().x, view.Position().y});
}

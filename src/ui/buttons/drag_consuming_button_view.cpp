#include "ui/buttons/drag_consuming_button_view.h"

// From here on the touch belongs to the other one, and gives no tap.
void DragConsumingButtonView::OnBeginDrag(Touch& touch) {
  if (!BubbleCommandsTo) return;
  touch.DragObject = Touches::FindHandler<IDragHandler>(BubbleCommandsTo.Get());
  Touches::Pass(touch.DragObject.Get(), &IDragHandler::OnBeginDrag, touch);
}

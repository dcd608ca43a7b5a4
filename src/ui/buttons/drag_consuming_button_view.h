#pragma once
#include "ui/buttons/button_view.h"

// A button over a scroll list that doesn't hold it: a drag that begins here moves the list.
// Nothing in the game uses it yet.
class DragConsumingButtonView : public ButtonView, public IDragHandler {
 public:
  Handle<Object> BubbleCommandsTo;  // who gets the drag, or the nearest above it

 private:
  void OnBeginDrag(Touch& touch) override;
  void OnDrag(Touch&) override {}
  DESCRIBE_MORE(ButtonView, BubbleCommandsTo)
};

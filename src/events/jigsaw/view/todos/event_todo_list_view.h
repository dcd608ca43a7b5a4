#pragma once
#include "ui/popups/popup_base_view.h"

// The to-do window, with the slots that have opened by the time it does.
class EventTodoListView : public PopupBaseView {
 public:
  void OnCreate() override;

 private:
  Handle<Object> _stubParent;
  DESCRIBE_MORE(PopupBaseView, _stubParent)
};

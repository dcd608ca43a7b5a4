#pragma once
#include "events/common/view/interfaces/i_event_start_popup_view.h"
#include "ui/popups/popup_base_view.h"

// On the root of a start popup's scene. Any further button closes it by
// click="EventStartPopupView.TriggerCloseRequested".
class EventStartPopupView : public PopupBaseView, public virtual IEventStartPopupView {
 public:
  void TriggerCloseRequested() { CallActionAfterAnimation(); }

  DESCRIBE_MORE(PopupBaseView)
  CALLABLE(&EventStartPopupView::TriggerCloseRequested)
};

#pragma once
#include "ui/popups/popup_base_view.h"

// A window that a tap beside it closes, too.
class BasicWindowView : public PopupBaseView {
 public:
  void OnCreate() override;

 private:
  void HandleBlockerTap(IButtonView&) { CallActionAfterAnimation(); }

  Handle<ButtonView> _blockerPanel;  // behind all the rest
  DESCRIBE_MORE(PopupBaseView, _blockerPanel)
};

#pragma once
#include "ui/popups/popup_base_view.h"

// A window that a tap beside it closes, too.
class BasicWindowView : public PopupBaseView {
 public:
  void OnCreate() override;

 private:
  void HandleBlockerTap(IButtonView& button);

  Handle<ButtonView> _blockerPanel;  // behind all the rest
  double _openedAt = 0;
  DESCRIBE_MORE(PopupBaseView, _blockerPanel)
};

#pragma once
#include "engine/scene/drawing/label.h"
#include "ui/popups/i_popup_view.h"
#include "ui/popups/popup_base_view.h"

// The player's certificate, with name and date.
class PopupCertificateView : public PopupBaseView, public virtual IPopupViewSimple {
 public:
  void OnStart() override;

 private:
  Handle<Label> _name, _date;
  DESCRIBE_MORE(PopupBaseView, _name, _date)
};

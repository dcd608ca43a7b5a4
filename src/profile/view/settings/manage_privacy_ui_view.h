#pragma once
#include "profile/view/interfaces/i_manage_privacy_ui_view.h"
#include "ui/popups/popup_base_view.h"

// Allow, deny, or leave it as it is.
class ManagePrivacyUIView : public PopupBaseView, public virtual IManagePrivacyUIView {
 public:
  void OnCreate() override;

 private:
  Handle<ButtonView> _buttonAllow, _buttonDeny, _panel1ButtonCancel;
  DESCRIBE_MORE(PopupBaseView, _buttonAllow, _buttonDeny, _panel1ButtonCancel)
};

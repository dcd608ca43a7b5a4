#pragma once
#include "economy/view/interfaces/i_coupon_window_view.h"
#include "engine/scene/widgets/text_field.h"
#include "ui/popups/popup_base_view.h"

// A field for a code, and a button that sends it.
class CouponWindowView : public PopupBaseView, public virtual ICouponWindowView {
 public:
  void EnableClaimButton(bool isEnabled) override;

  void OnCreate() override;

 private:
  void Submit();

  Handle<ButtonView> _submitButton;
  Handle<TextField> _inputField;
  DESCRIBE_MORE(PopupBaseView, _submitButton, _inputField)
};

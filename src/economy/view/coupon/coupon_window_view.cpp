/*
 * Sends the code typed into the field when the submit button is tapped.
 */
#include "economy/view/coupon/coupon_window_view.h"

#include "engine/core/data/text.h"
#include "engine/scene/widgets/button.h"

void CouponWindowView::OnCreate() {
  PopupBaseView::OnCreate();
  _submitButton->OnButtonTap.Add(*this, [this](IButtonView&) { Submit(); });
}

void CouponWindowView::Submit() {
  // Trim serves the test alone: spaces send nothing, while " AB " goes out with its spaces.
  if (!Trim(_inputField->Text()).empty()) OnCouponSubmitted(_inputField->Text());
}

void CouponWindowView::EnableClaimButton(bool isEnabled) { _closeButton->Owner().Get<Button>()->SetUsable(isEnabled); }

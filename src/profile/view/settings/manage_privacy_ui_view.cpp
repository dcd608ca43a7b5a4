/*
 * Turns the three buttons into events and decides nothing itself, so storing the choice and
 * closing are left to the listeners.
 */
#include "profile/view/settings/manage_privacy_ui_view.h"

void ManagePrivacyUIView::OnCreate() {
  PopupBaseView::OnCreate();
  _buttonAllow->OnButtonTap.Add(*this, [this](IButtonView&) { OnAllowTapped(); });
  _buttonDeny->OnButtonTap.Add(*this, [this](IButtonView&) { OnDenyTapped(); });
  _panel1ButtonCancel->OnButtonTap.Add(*this, [this](IButtonView&) { OnCloseRequested(); });
}

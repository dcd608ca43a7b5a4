/*
 * Turns the back key into a tap on the popup's close button, if shown.
 */
#include "ui/popups/popup_back_key.h"

#include "ui/popups/popup_base_view.h"

bool PopupBackKey::TriggerBackButton() {
  if (!IsActive()) return false;
  if (const auto popup = Owner().GetInChildren<PopupBaseView>(); popup && Closes) popup->TapCloseButton();
  return true;
}

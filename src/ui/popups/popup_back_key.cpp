#include "ui/popups/popup_back_key.h"

#include "ui/hud/back_button_manager.h"
#include "ui/popups/popup_base_view.h"

void PopupBackKey::Initialise(Container& container) {
  if (const auto manager = container.Find<BackButtonManager>()) manager->RegisterBackButtonHandler(*this);
}

bool PopupBackKey::TriggerBackButton() {
  if (!IsActive()) return false;
  if (const auto popup = Owner().GetInChildren<PopupBaseView>(); popup && Closes) popup->TapCloseButton();
  return true;
}

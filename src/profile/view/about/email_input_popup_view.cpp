/*
 * Sends the typed address to PlayerAccountManager and turns the answer into a success or a failure
 * event. It shows no message and doesn't hide itself; both are left to the listener.
 */
#include "profile/view/about/email_input_popup_view.h"

#include "engine/core/log/log.h"
#include "platform/accounts/player_account_manager.h"

void EmailInputPopupView::Initialise(Container&) {
  _sendButton->OnButtonTap.Add<&EmailInputPopupView::HandleEmailSubmitted>(*this);
  _closeButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnCloseTapped(); });
}

void EmailInputPopupView::HandleEmailSubmitted(IButtonView&) {
  // An empty field takes the same path as a refused address, but sends no request.
  if (_inputField->Text().empty()) {
    Log::Warning("Email string is null or empty");
    return HandleFailure();
  }
  GetContainer().Get<PlayerAccountManager>().RegisterEmail(_inputField->Text(), {*this, [this] { HandleSuccess(); }},
                                                           {*this, [this] { HandleFailure(); }});
}

void EmailInputPopupView::HandleSuccess() {
  Log::Warning("Email success");
  OnSuccessCallback();
}

void EmailInputPopupView::HandleFailure() {
  Log::Warning("Email fail!!!");
  OnFailureCallback();
}

/*
 * Shows one panel of the login window at a time and binds the callbacks of each request to the
 * buttons on it. A request for a panel goes through ShowOnly first, which hides the other panels
 * and the back button, and then through Offer, which replaces what a button did before.
 * ShowBackButton therefore has to come after ShowOnly, or the button would be hidden again.
 */
#include "app/startup/view/login_ui_view.h"

#include "app/audio/i_audio_interface.h"
#include "engine/outside/device.h"
#include "engine/scene/objects/object.h"

void LoginUIView::Initialise(Container& container) {
  _feedback = container.Find<ILoadingFeedbackView>();
  _audioInterface = &container.Get<IAudioInterface>();
}

void LoginUIView::OnCreate() {
  Offer(_privacyPolicyButton, [this] { OnPrivacyPolicyRequested(); });
  Offer(_termsOfServiceButton, [this] { OnTermsOfServiceRequested(); });
  HideAll();
}

// Nobody else listens to the back key here. It leads back where a finger would: not below a dialog.
void LoginUIView::OnUpdate() {
  if (!Device::Current().IsAndroid() || !Touches::WentDown("Escape")) return;
  // Click takes the same way as a tap, with its sound. The loop ends there, because the callback
  // may already have changed the panels.
  for (const Handle<Button>& back : {BackButton, CancelButton})
    if (const auto touched = Touches::Find(back->Owner().Position()); touched && touched->IsIn(back->Owner()))
      return back->Click();
}

void LoginUIView::Offer(const Handle<Button>& button, Callback<> onClick) const {
  // Panels are shown again and again with new callbacks. Without this, one tap would run the old
  // ones as well.
  button->Clicked.Clear();
  button->Clicked.Add(*button, [this, onClick = std::move(onClick)] {
    _audioInterface->PlayOneShot("event:/SFX/UI/GenericButton");
    onClick();
  });
}

void LoginUIView::ShowLoadingText(std::string_view message) {
  if (_feedback) _feedback->SetFeedbackTextExplicit(message);
}

void LoginUIView::HideAll() { ShowOnly(nullptr); }

// An empty handle closes the window itself too, which is how HideAll works.
void LoginUIView::ShowOnly(const Handle<Object>& shown) {
  if (_feedback) _feedback->SetFeedbackText("");
  BackButton->Owner().SetActive(false);
  _window->SetActive(static_cast<bool>(shown));
  for (const Handle<Object>& panel :
       {GDPRPanel, ChooseLoginPanel, LoginPanel, LoginConfirmationDialoguePanel, Handle(&AccountsPanel->Owner())})
    panel->SetActive(panel == shown);
}

void LoginUIView::ShowBackButton(Callback<> onBack) {
  Offer(BackButton, std::move(onBack));
  BackButton->Owner().SetActive(true);
}

void LoginUIView::ShowGDPRButton(Callback<> onGDPRAcceptance) {
  ShowOnly(GDPRPanel);
  Offer(GDPRButton, std::move(onGDPRAcceptance));
}

void LoginUIView::ShowChooseLoginPanel(Callback<> onLogin, Callback<> onNewGame) {
  ShowOnly(ChooseLoginPanel);
  Offer(LoginButton, std::move(onLogin));
  Offer(NewGameButton, std::move(onNewGame));
}

void LoginUIView::ShowRecoverPanel(Callback<> onFacebookLogin, Callback<> onAppleLogin, Callback<> onRecoverAccount,
                                   Callback<> onBack, bool asksFirst) {
  ShowOnly(LoginPanel);
  // The lambda copies both callbacks before the first is overwritten and the second is moved away
  // below, so this line has to stay above them. The button then opens the confirmation, where
  // confirming runs the original login and cancelling runs onBack.
  if (asksFirst) onFacebookLogin = [this, onFacebookLogin, onBack] { ShowLoginConfirmPanel(onFacebookLogin, onBack); };
  Offer(FacebookButton, std::move(onFacebookLogin));
  Offer(AppleButton, std::move(onAppleLogin));
  AppleButton->Owner().SetActive(Device::Current().IsIPhone());
  Offer(RecoverButton, std::move(onRecoverAccount));
  ShowBackButton(std::move(onBack));
}

void LoginUIView::ShowLoginConfirmPanel(Callback<> onConfirm, Callback<> onBack) {
  ShowOnly(LoginConfirmationDialoguePanel);
  Offer(FacebookReLoginConfirmButton, std::move(onConfirm));
  Offer(CancelButton, std::move(onBack));
}

void LoginUIView::ShowAvailableAccounts(const std::vector<RecoveredUserData::Entry>& accounts,
                                        Callback<uint32_t> onAccountSelected, Callback<> onBack) {
  ShowOnly(&AccountsPanel->Owner());
  AccountsPanel->ShowAccounts(accounts);
  // The same replacement as in Offer, done by hand since this event carries the chosen account.
  AccountsPanel->OnAccountSelected.Clear();
  AccountsPanel->OnAccountSelected.Add(*this, std::move(onAccountSelected));
  ShowBackButton(std::move(onBack));
}

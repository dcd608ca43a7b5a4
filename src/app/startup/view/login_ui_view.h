/*
 * Declares a window of several panels, of which one is open at a time. The caller picks a panel
 * and hands over what its buttons shall do; the private methods switch the panels and bind the
 * buttons. A callback stays bound until the next one for the same button replaces it.
 */
#pragma once
#include "app/startup/view/available_accounts_panel.h"
#include "app/startup/view/interfaces/i_loading_feedback_view.h"
#include "app/startup/view/interfaces/i_login_ui_view.h"
#include "engine/scene/widgets/button.h"
#include "ui/popups/popup_base_view.h"

// The login window. Its buttons answer at once, without the pause that the game's own make between taps.
class LoginUIView : public PopupBaseView, public virtual ILoginUIView {
 public:
  void HideAll() override;
  void ShowGDPRButton(Callback<> onGDPRAcceptance) override;
  void ShowChooseLoginPanel(Callback<> onLogin, Callback<> onNewGame) override;
  // With asksFirst the Facebook button leads to the confirmation panel, and onFacebookLogin runs
  // only after the player confirms there.
  void ShowRecoverPanel(Callback<> onFacebookLogin, Callback<> onAppleLogin, Callback<> onRecoverAccount,
                        Callback<> onBack, bool asksFirst) override;
  void ShowAvailableAccounts(const std::vector<RecoveredUserData::Entry>& accounts,
                             Callback<uint32_t> onAccountSelected, Callback<> onBack) override;
  void ShowLoadingText(std::string_view message);  // as it is, not a key

  void Initialise(Container& container) override;
  void OnCreate() override;
  void OnUpdate() override;

 private:
  void ShowLoginConfirmPanel(Callback<> onConfirm, Callback<> onBack);
  void ShowOnly(const Handle<Object>& panel);
  void ShowBackButton(Callback<> onBack);
  void Offer(const Handle<Button>& button, Callback<> onClick) const;

  Handle<Object> _window;  // with what lies behind it
  // ShowOnly names each of these in its list. A new panel has to be added there too, or it would
  // stay open beside the others.
  Handle<Object> GDPRPanel, ChooseLoginPanel, LoginPanel, LoginConfirmationDialoguePanel;
  Handle<AvailableAccountsPanel> AccountsPanel;
  Handle<Button> LoginButton, NewGameButton, AppleButton, FacebookButton, RecoverButton, GDPRButton, BackButton,
      FacebookReLoginConfirmButton, CancelButton, _privacyPolicyButton, _termsOfServiceButton;
  // May be empty, so it is checked before each use. The audio below is used unchecked, and
  // Initialise must have set it before the first click.
  Maybe<ILoadingFeedbackView> _feedback;
  Maybe<IAudioInterface> _audioInterface;
  DESCRIBE_MORE(PopupBaseView, _window, GDPRPanel, ChooseLoginPanel, LoginPanel, LoginConfirmationDialoguePanel,
                AccountsPanel, LoginButton, NewGameButton, AppleButton, FacebookButton, RecoverButton, GDPRButton,
                BackButton, FacebookReLoginConfirmButton, CancelButton, _privacyPolicyButton, _termsOfServiceButton)
};

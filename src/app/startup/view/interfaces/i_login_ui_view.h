#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/run/callback.h"
#include "platform/records/user_data.h"
#include "ui/i_view.h"

// The window in which players say who they are. One panel shows at a time; a choice stays open until
// another panel is shown.
struct ILoginUIView : virtual IView {
  virtual void HideAll() = 0;
  virtual void ShowGDPRButton(Callback<> onGDPRAcceptance) = 0;
  virtual void ShowChooseLoginPanel(Callback<> onLogin, Callback<> onNewGame) = 0;
  // `asksFirst`: Facebook has to be confirmed, since the last attempt was cancelled.
  virtual void ShowRecoverPanel(Callback<> onFacebookLogin, Callback<> onAppleLogin, Callback<> onRecoverAccount,
                                Callback<> onBack, bool asksFirst) = 0;
  virtual void ShowAvailableAccounts(const std::vector<RecoveredUserData::Entry>& accounts,
                                     Callback<uint32_t> onAccountSelected, Callback<> onBack) = 0;

  Event<> OnPrivacyPolicyRequested, OnTermsOfServiceRequested;
};

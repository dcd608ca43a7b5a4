/*
 * Two calls fill the settings window with account details and languages, and its events carry the
 * player's choices to whoever listens.
 */
#pragma once
#include <string>
#include <vector>

#include "engine/outside/system_language.h"
#include "ui/i_view.h"

struct ISettingsWindowView : virtual IView, virtual ICloseRequester {
  Event<> OnLogoutRequested, OnShowAchievementsRequested, OnResetTutorialsRequested;
  /* One event serves both ways; the value tells on from off. */
  Event<bool> OnNotificationsEnabled;
  Event<> OnAppleLoginRequested, OnFacebookLoginRequested;
  Event<> OnPrivacyPolicy, OnTermsOfService, OnDoNotSell, OnDeleteDataRequested;
  Event<SystemLanguage> OnLanguageChanged;
  Event<> OnManagePrivacyConsent;

  virtual void ShowDetails(bool appleConnected, bool facebookConnected, const std::string& userName,
                           const std::string& userID, const std::string& version, const std::string& dlc) = 0;
  /* The current language comes apart from the list, so that the view can tell which entry is
     chosen. */
  virtual void ShowLanguages(SystemLanguage currentLanguage, const std::vector<SystemLanguage>& availableLanguages) = 0;
};

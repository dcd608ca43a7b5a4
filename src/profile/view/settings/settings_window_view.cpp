/*
 * Links the settings window to the stored settings and turns its buttons into requests. OnCreate
 * sets up switches, sliders and buttons once, taking their first values from GameLocalData.
 * Account details and languages come later through ShowDetails and ShowLanguages, which can be
 * called again when something changes. The language menu answers with an index only, so it depends
 * on _availableLanguages keeping the order of the options.
 */
#include "profile/view/settings/settings_window_view.h"

#include "app/settings/application_settings.h"
#include "app/startup/view/account_name.h"
#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_date.h"
#include "engine/core/data/enums.h"
#include "engine/core/log/log.h"
#include "platform/accounts/player_account_manager.h"
#include "profile/view/help/zendesk_config_template.h"
#include "utility/values/date_time_extensions.h"

namespace {

// The control takes the stored value before the listener is added, so opening the window doesn't
// write the setting back. The listener keeps a reference, so the setting must outlive the control.
template <class Setting>
void Connect(Toggle& toggle, Setting& setting) {
  toggle.SetOn(setting);
  toggle.Changed.Add(toggle, [&setting](bool isOn) { setting = isOn; });
}

// The same for sliders: the setting follows while the slider moves, with no step to confirm or
// undo it.
void Connect(Slider& slider, ObservableFloat& setting) {
  slider.SetValue(setting);
  slider.Changed.Add(slider, [&setting](float value) { setting = value; });
}

}  // namespace

void SettingsWindowView::OnCreate() {
  BasicWindowView::OnCreate();
  auto& settings = GetContainer().Get<GameLocalData>();
  SetupNotifications(settings);
  SetupPerformance(settings);
  SetupVolumes(settings);
  SetupButtons();
  SetupHelp();
  LanguageMenu->Chosen.Add<&SettingsWindowView::ChooseLanguage>(*this);
}

void SettingsWindowView::SetupNotifications(GameLocalData& settings) {
  Connect(*NotificationsEnabledToggle, settings.NotificationsEnabled);
  Connect(*AllowCookingAndCraftingNotificationsToggle, settings.AllowCookingAndCraftingNotifications);
  Connect(*AllowProgressionNotificationsToggle, settings.AllowProgressionNotifications);
  Connect(*AllowDogEmptyNotificationsToggle, settings.AllowDogEmptyNotifications);
  Connect(*AllowGeneralNotificationsToggle, settings.AllowGeneralNotifications);
  Connect(*AllowEventTaskNotificationsToggle, settings.AllowEventTaskNotifications);
  // Set by hand for the opening state, as the listener below hears only later changes.
  NotificationsEnabledGroup->SetActive(settings.NotificationsEnabled);
  // Comes on top of the listener from Connect, which stores the value; this one tells the owner
  // and shows or hides the group. The separate switches in it keep their own settings while the
  // main one is off.
  NotificationsEnabledToggle->Changed.Add(*this, [this](bool isOn) {
    OnNotificationsEnabled(isOn);
    NotificationsEnabledGroup->SetActive(isOn);
  });
}

void SettingsWindowView::SetupPerformance(GameLocalData& settings) {
  Connect(*HighGraphicsToggle, settings.HighGraphics);
  Connect(*LimitFrameRateToggle, settings.LimitFrameRate);
  Connect(*IgnoreBackgroundAudioToggle, settings.IgnoreBackgroundAudio);
  // The setting stays connected on other devices; only its row is hidden.
  IgnoreBackgroundAudioRow->SetActive(Device::Current().IsIPhone());
}

void SettingsWindowView::SetupVolumes(GameLocalData& settings) {
  Connect(*MusicSlider, settings.MusicVolume);
  Connect(*AudioSlider, settings.AudioVolume);
  Connect(*AmbienceSlider, settings.AmbienceVolume);
}

void SettingsWindowView::SetupButtons() {
  // Pairs of references, so the table can go when this method ends: the listeners refer to the
  // events of this window, not to the entries.
  const std::pair<ButtonView&, Event<>&> requests[] = {{*LogoutButton, OnLogoutRequested},
                                                       {*AchievementsButton, OnShowAchievementsRequested},
                                                       {*FacebookIDButton, OnFacebookLoginRequested},
                                                       {*ResetTutorialButton, OnResetTutorialsRequested},
                                                       {*PrivacyPolicyButton, OnPrivacyPolicy},
                                                       {*TermsOfServiceButton, OnTermsOfService},
                                                       {*DoNotSellButton, OnDoNotSell},
                                                       {*DeleteDataButton, OnDeleteDataRequested},
                                                       {*ManagePrivacyConsentButton, OnManagePrivacyConsent}};
  for (const auto& [button, request] : requests)
    button.OnButtonTap.Add(*this, [&raise = request](IButtonView&) { raise(); });
  AppleIDButton->OnButtonTap.Add(*this, [this](IButtonView& button) {
    // Stops a second login from being started while the first is under way. ShowDetails enables
    // the button again, so it has to be called after a failed login too.
    button.SetEnabled(false);  // until the answer is shown
    OnAppleLoginRequested();
  });
  AchievementsPanel->SetActive(GetContainer().Get<ApplicationSettings>().EnableAchievements);
}

void SettingsWindowView::SetupHelp() {
  // The factory is looked up with Find because it may be absent. Both buttons are then hidden,
  // which keeps players away from LeaveForHelpDesk, where the factory is required.
  const bool hasHelpDesk = static_cast<bool>(GetContainer().Find<ZendeskConfigTemplate::Factory>());
  HowToPlayButton->SetVisible(hasHelpDesk);
  ContactSupportButton->SetVisible(hasHelpDesk);
  HowToPlayButton->OnButtonTap.Add(*this, [this](IButtonView&) { LeaveForHelpDesk().OpenFAQ(); });
  ContactSupportButton->OnButtonTap.Add(*this, [this](IButtonView&) { LeaveForHelpDesk().OpenHelpDesk(); });
}

void SettingsWindowView::ShowDetails(bool appleConnected, bool facebookConnected, const std::string& userName,
                                     const std::string& userID, const std::string& version, const std::string& dlc) {
  UserIDText->SetText(userID);
  const auto& texts = GetContainer().Get<ILocalisationManager>();
  // The name is passed through AccountName with the texts, not shown as it came.
  NameText->SetText(AccountName(userName, texts));
  VersionText->SetText(version);
  DLCText->SetText(dlc);
  LvlText->SetText(std::to_string(GetContainer().Get<GameServerData>().SanctuaryData.Level));
  // Takes seconds since the Unix epoch and shows them as a local date.
  const auto dateOf = [&texts](int64_t unixSeconds) {
    return ShownDate(DateTimeExtensions::FromUnixEpochToLocal(unixSeconds), texts);
  };
  // Without a record both dates keep what they showed before.
  if (const auto record = GetContainer().Get<PlayerAccountManager>().UserGameData()) {
    StartedText->SetText(dateOf(record->created_on));
    UpdatedText->SetText(dateOf(record->updated_on));
  }
  // A login button is offered only while its account isn't connected; Apple's also needs an
  // iPhone.
  FacebookIDButton->SetVisible(!facebookConnected);
  AppleIDButton->SetVisible(Device::Current().IsIPhone() && !appleConnected);
  // Ends the lock set by the tap on it, whatever the answer was.
  AppleIDButton->SetEnabled(true);
}

void SettingsWindowView::ShowLanguages(SystemLanguage currentLanguage,
                                       const std::vector<SystemLanguage>& availableLanguages) {
  Log::Plain("setting current language = " + NameOf(currentLanguage));
  // The current language goes first and is skipped in the loop, so it is listed once, even if it
  // is missing from the available ones. With French current and English, French, German available,
  // the menu reads French, English, German.
  _availableLanguages = {currentLanguage};
  for (const SystemLanguage language : availableLanguages) {
    if (language == currentLanguage) continue;
    Log::Plain("setting additional language = " + NameOf(language));
    _availableLanguages.push_back(language);
  }
  std::vector<std::string> options;
  // Built from the stored list and not from the argument, so that option n is language n when
  // ChooseLanguage looks it up.
  for (const SystemLanguage language : _availableLanguages)
    options.push_back(GetContainer().Get<ILocalisationManager>().GetString("LANGUAGE_" + NameOf(language)));
  LanguageMenu->SetOptions(std::move(options));
}

void SettingsWindowView::ChooseLanguage(int32_t index) {
  // Also catches a choice made before ShowLanguages has filled the list. The signed size allows
  // the comparison with a signed index.
  if (index < 0 || index >= std::ssize(_availableLanguages))
    return Log::Plain(Format("Unable to find Language # {0}", {index}));
  Log::Plain("Selected language " + NameOf(_availableLanguages[index]));
  OnLanguageChanged(_availableLanguages[index]);
}

ZendeskConfigTemplate& SettingsWindowView::LeaveForHelpDesk() {
  // Fetched before the close action, which may take this window down. After that call only the
  // factory is used, not a member of this window.
  const auto& factory = GetContainer().Get<ZendeskConfigTemplate::Factory>();
  OnCloseActionCalled();
  return factory.FindOrCreate();
}

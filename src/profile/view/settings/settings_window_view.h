/*
 * Declares the settings window, split into one setup step for each group of controls, all run by
 * OnCreate. Switches and sliders need no further help from the owner, while logins, links, data
 * requests and the language are raised as events for it to carry out. What the owner knows about
 * the account is pushed in through ShowDetails.
 */
#pragma once
#include "engine/scene/widgets/drop_down.h"
#include "engine/scene/widgets/slider.h"
#include "engine/scene/widgets/toggle.h"
#include "profile/view/interfaces/i_settings_window_view.h"
#include "ui/popups/basic_window_view.h"

// Named only, since they are used here just by reference; the source file includes the full types.
class GameLocalData;
class ZendeskConfigTemplate;

// The list of settings. Its switches and sliders write to GameLocalData at once, where others listen.
class SettingsWindowView : public BasicWindowView, public virtual ISettingsWindowView {
 public:
  // Call again after a login attempt, successful or not: it decides which login buttons show and
  // unlocks Apple's.
  void ShowDetails(bool appleConnected, bool facebookConnected, const std::string& userName, const std::string& userID,
                   const std::string& version, const std::string& dlc) override;
  // Replaces the whole menu. The current language may also be among the available ones and is
  // still listed once.
  void ShowLanguages(SystemLanguage currentLanguage, const std::vector<SystemLanguage>& availableLanguages) override;

  void OnCreate() override;

 private:
  // This and the other setup steps add listeners, so they belong in OnCreate and not in anything
  // that is repeated to refresh the window.
  void SetupNotifications(GameLocalData& settings);
  void SetupPerformance(GameLocalData& settings);
  void SetupVolumes(GameLocalData& settings);
  void SetupButtons();
  void SetupHelp();
  // Takes a position in _availableLanguages; one outside it is logged and otherwise ignored.
  void ChooseLanguage(int32_t index);
  // Asks for the window to be closed and then gives the help desk, so callers should use only the
  // result and no member afterwards.
  ZendeskConfigTemplate& LeaveForHelpDesk();

  // Changed only together with the menu's options, since a choice comes back as a position in this
  // list.
  std::vector<SystemLanguage> _availableLanguages;  // in the order of the menu

  Handle<Label> UserIDText, NameText, LvlText, StartedText, UpdatedText, VersionText, DLCText;
  Handle<DropDown> LanguageMenu;
  Handle<Slider> MusicSlider, AudioSlider, AmbienceSlider;
  Handle<Toggle> HighGraphicsToggle, LimitFrameRateToggle, IgnoreBackgroundAudioToggle, NotificationsEnabledToggle;
  Handle<Toggle> AllowCookingAndCraftingNotificationsToggle, AllowProgressionNotificationsToggle,
      AllowDogEmptyNotificationsToggle, AllowGeneralNotificationsToggle, AllowEventTaskNotificationsToggle;
  // Shown or hidden as a whole: the first by the main notification switch, the second by
  // ApplicationSettings, the third by the device.
  Handle<Object> NotificationsEnabledGroup, AchievementsPanel, IgnoreBackgroundAudioRow;
  Handle<ButtonView> LogoutButton, AchievementsButton, AppleIDButton, FacebookIDButton;
  Handle<ButtonView> HowToPlayButton, ResetTutorialButton, ContactSupportButton;
  Handle<ButtonView> PrivacyPolicyButton, TermsOfServiceButton, DoNotSellButton, DeleteDataButton,
      ManagePrivacyConsentButton;
  DESCRIBE_MORE(BasicWindowView, UserIDText, NameText, LvlText, StartedText, UpdatedText, VersionText, DLCText,
                LanguageMenu, MusicSlider, AudioSlider, AmbienceSlider, HighGraphicsToggle, LimitFrameRateToggle,
                IgnoreBackgroundAudioToggle, NotificationsEnabledToggle, AllowCookingAndCraftingNotificationsToggle,
                AllowProgressionNotificationsToggle, AllowDogEmptyNotificationsToggle, AllowGeneralNotificationsToggle,
                AllowEventTaskNotificationsToggle, NotificationsEnabledGroup, AchievementsPanel,
                IgnoreBackgroundAudioRow, LogoutButton, AchievementsButton, AppleIDButton, FacebookIDButton,
                HowToPlayButton, ResetTutorialButton, ContactSupportButton, PrivacyPolicyButton, TermsOfServiceButton,
                DoNotSellButton, DeleteDataButton, ManagePrivacyConsentButton)
};

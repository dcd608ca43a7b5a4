/*
 * Connects the settings view to the services behind it: login, language, notifications,
 * achievements and the web pages. Fill attaches the handlers and then has UpdateViewDetails push
 * the current state, which also runs again after each attempt to link an account. Services needed
 * only for a single action are fetched from the container at that moment. The two child windows
 * each have a slot that is filled while they are open.
 */
#include "profile/controller/settings/settings_window_controller.h"

#include "app/settings/application_settings.h"
#include "app/startup/game_load_manager.h"
#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "content/downloads/dlc_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "platform/accounts/login_manager.h"
#include "platform/accounts/player_account_manager.h"
#include "platform/platform_server.h"
#include "services/model/achievements/achievement_manager.h"
#include "services/model/notifications/i_push_notification_scheduler.h"
#include "ui/i_popup_controller.h"

SettingsWindowController::SettingsWindowController(Container& container)
    : WindowController(container, UIScene::SettingsUI, "SettingsUI"),
      _container(container),
      _gameLocalData(container.Get<GameLocalData>()),
      _playerAccountManager(container.Get<PlayerAccountManager>()),
      _popupController(container.Get<IPopupController>()),
      _applicationSettings(container.Get<ApplicationSettings>()) {}

void SettingsWindowController::SetupController() {
  // This event comes from the account manager and not from the view, so it is attached in the
  // setup rather than in Fill.
  _playerAccountManager.OnErrorDuringAddAccount.Add<&SettingsWindowController::HandleOnErrorDuringAddAccount>(*this);
}

void SettingsWindowController::Fill(ISettingsWindowView& view) {
  // The inner lambda keeps its own copy of the address, because it runs long after this helper has
  // returned.
  const auto leadsTo = [this](Event<>& request, const std::string& address) {
    request.Add(*this, [address] { Device::Current().OpenAddress(address); });
  };
  view.OnLogoutRequested.Add(*this, [this] { _container.Get<GameLoadManager>().Logout(); });
  view.OnShowAchievementsRequested.Add(*this,
                                       [this] { _container.Get<AchievementManager>().ViewAchievementsDashboard(); });
  view.OnResetTutorialsRequested.Add(*this, [this] {
    _container.Get<GameServerData>().GameplayData.GuidanceSeen.clear();
    _popupController.ShowDialog({.Title = "SETTINGS_RESET_HINTS", .Message = "SETTINGS_HINTS_ARE_BACK"});
  });
  view.OnNotificationsEnabled.Add<&SettingsWindowController::EnableNotifications>(*this);
  view.OnAppleLoginRequested.Add<&SettingsWindowController::LinkApple>(*this);
  view.OnFacebookLoginRequested.Add<&SettingsWindowController::LinkFacebook>(*this);
  leadsTo(view.OnPrivacyPolicy, _applicationSettings.PrivacyPolicyURL);
  leadsTo(view.OnTermsOfService, _applicationSettings.TermsOfService);
  leadsTo(view.OnDoNotSell, _applicationSettings.DoNotSellURL);
  view.OnDeleteDataRequested.Add(*this, [this] { OpenChild(_deleteDataUIController); });
  view.OnLanguageChanged.Add<&SettingsWindowController::ChangeLanguage>(*this);
  view.OnManagePrivacyConsent.Add(*this, [this] { OpenChild(_managePrivacyUIController); });
  UpdateViewDetails();
}

void SettingsWindowController::UpdateViewDetails() {
  const auto& localisation = _container.Get<ILocalisationManager>();
  // State is read afresh from the managers on each call, so callers need pass nothing. With
  // version 1.4 and DLC version 27, the line reads "App:1.4 DLC:27".
  _view->ShowDetails(
      _playerAccountManager.IsAccountLinkedToApple(), _playerAccountManager.IsAccountLinkedToFacebook(),
      _playerAccountManager.UserName(), std::to_string(_container.Get<PersistenceManager>().UserID()),
      "App:" + _applicationSettings.Version + " DLC:" + _container.Get<DLCManager>().GetDlcVersion().value_or(""),
      _applicationSettings.UseStreamingAssetsDLC ? "Internal" : "Remote");
  _view->ShowLanguages(localisation.Language(), localisation.AvailableLanguages());
}

void SettingsWindowController::ChangeLanguage(SystemLanguage language) {
  // The window closes through the manager's callback, not at the tap, so it stays open until the
  // language change reports back.
  _container.Get<ILocalisationManager>().UpdateCurrentLanguage(language, {*this, [this] { OnCloseRequested(); }});
}

void SettingsWindowController::EnableNotifications(bool isEnabled) {
  _container.Get<IPushNotificationScheduler>().EnableNotifications(isEnabled);
}

// --- linking the account

void SettingsWindowController::LinkFacebook() {
  // The same callback serves two of the three outcomes, since it only redraws from what the
  // account manager then holds. Cancelling has a handler of its own for the log.
  const Callback<> refresh{*this, [this] { UpdateViewDetails(); }};
  _container.Get<LoginManager>().LoginGuestWithFacebook(refresh, {*this, [this] { HandleLinkCancelled(); }}, refresh);
}

void SettingsWindowController::LinkApple() {
  const Callback<> refresh{*this, [this] { UpdateViewDetails(); }};
  // Covers only what is thrown while the login is being started. An error raised later, after the
  // call has returned, doesn't pass through here, and other types of exception go on to the
  // caller.
  try {
    _container.Get<LoginManager>().LoginGuestWithApple(refresh, {*this, [this] { HandleLinkCancelled(); }}, refresh);
  } catch (const InvalidOperationError&) {
    _popupController.ShowDialog({.Title = "LOGIN_PROBLEM_DESC", .Message = "LOGIN_PROBLEM_APPLE_DESC"});
  }
}

void SettingsWindowController::HandleLinkCancelled() {
  Log::Plain("Login Cancelled");
  // Redrawn although nothing was linked, so that the view again matches the account's real state.
  UpdateViewDetails();
}

void SettingsWindowController::HandleOnErrorDuringAddAccount(const EmptyData& reply) {
  // A success status alone isn't enough, as a reply may carry the offline marker too. Success
  // without the marker means that the social account exists already; success with it, or a failed
  // status, is shown as a network error.
  const bool wasAsked = reply.IsSuccessStatusCode && !reply.Has(Constants::OFFLINE_NOPE);
  _popupController.ShowDialog({.Title = wasAsked ? "ERROR_SOCIAL_ACCOUNT_EXISTS_TITLE" : "NETWORK_ERROR_TITLE",
                               .Message = wasAsked ? "ERROR_SOCIAL_ACCOUNT_EXISTS_DESC" : "NETWORK_ERROR_START_DESC",
                               .Img = PopupImg::Sad});
}

// --- the two small windows

template <class Controller>
void SettingsWindowController::OpenChild(std::shared_ptr<Controller>& child) {
  // A filled slot means that the window is open, so a second tap does nothing.
  if (child) return;
  // The slot's type picks the factory, so a further child window needs only a Factory alias that
  // takes no arguments, and a member to hold it.
  child = _container.Get<typename Controller::Factory>()();
  // The slot is captured by reference and used after this method has returned, so it must be a
  // member of this controller, never a local variable. It is emptied before Destroy runs, which
  // lets the window be opened again.
  child->OnCloseRequested.Add(*this, [&child] { std::exchange(child, nullptr)->Destroy(); });
  InitialiseChildController(*child);
}

void SettingsWindowController::CleanupController() { _gameLocalData.SaveState(false); }

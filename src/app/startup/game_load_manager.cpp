/*
 * Runs the start as a chain of asynchronous steps: settings, version check, content manifest,
 * language strings, login, saved game, schema upgrade, privacy terms, and at last the caller's
 * callback. Steps report through events and pass the next one on as a callback made by Then, which
 * drops answers that belong to an earlier run. Where a decision is needed, the chain raises an
 * event and rests until a listener calls a public method or the callback that came with the event.
 * _run ties callbacks to their run, and _isGameLoaded lets later calls skip the whole chain.
 */
#include "app/startup/game_load_manager.h"

#include "app/analytics/analytics_manager.h"
#include "app/settings/application_settings.h"
#include "app/state/data_upgrade_manager.h"
#include "app/state/game_local_data.h"
#include "content/downloads/dlc_manager.h"
#include "content/downloads/dlc_retriever.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "platform/accounts/key_chain_manager.h"
#include "platform/accounts/login_manager.h"
#include "platform/accounts/player_account_manager.h"
#include "platform/offline/connectivity_checker.h"
#include "platform/settings/platform_settings_manager.h"
#include "services/model/videos/rewarded_video_manager.h"

GameLoadManager::GameLoadManager(Container& container)
    : _platformServer(container.Get<PlatformServer>()),
      _platformSettingsManager(container.Get<PlatformSettingsManager>()),
      _playerAccountManager(container.Get<PlayerAccountManager>()),
      _persistenceManager(container.Get<PersistenceManager>()),
      _loginManager(container.Get<LoginManager>()),
      _dlcManager(container.Get<DLCManager>()),
      _dlcRetriever(container.Get<DLCRetriever>()),
      _analyticsManager(container.Get<AnalyticsManager>()),
      _rewardedVideoManager(container.Get<RewardedVideoManager>()),
      _applicationSettings(container.Get<ApplicationSettings>()),
      _dataUpgradeManager(container.Get<DataUpgradeManager>()),
      _localisationManager(container.Get<ILocalisationManager>()),
      _gameLocalData(container.Get<GameLocalData>()),
      _connectivityChecker(container.Get<ConnectivityChecker>()),
      _keyChainManager(container.Get<KeyChainManager>()) {
  // The answer may come between two scenes, where nobody else hears it. Then the next one loads the newest game.
  _persistenceManager.OnErrorDuringSave.Add(*this, [this](const PersistenceErrorEventArgs& error) {
    // Other save errors leave the loaded state alone; this mark makes the next
    // StartGameLoadSequence run in full.
    if (!error.UserData.Has(Constants::ERROR_RELOAD)) return;
    MarkGameNotLoaded();
    // Without a successful reply the session counts as over too, so the next run drops the access
    // token and logs in again.
    if (!error.UserData.IsSuccessStatusCode) _loginManager.LoggedIn = false;
  });
}

void GameLoadManager::StartGameLoadSequence(Callback<> onGameReady) {
  if (_isGameLoaded) return onGameReady();
  // Raised before the first callback is bound, so that replies still under way carry an older
  // number. With _run at 2, a step bound at 1 does nothing.
  ++_run;
  // With the last player's the client would go on answering for a server that was away.
  if (!_loginManager.LoggedIn) _platformServer.AccessToken.reset();
  _localisationManager.LoadSystemStrings();
  // Kept until GDPRAccepted takes it. A sequence that starts anew replaces it, and the callback of
  // the abandoned run is let go uncalled.
  _onGameReady = std::move(onGameReady);
  _connectivityChecker.StartConnectionCheckingLoop();
  OnGameLoadStarted();
  OnDownloadingPlatformSettings();
  _platformServer.GetSettings(Then(&GameLoadManager::HandleGetSettings));
}

// --- remote settings, and whether this build may still play

void GameLoadManager::HandleGetSettings(JsonData reply) {
  // Moves the reply away, so nothing may read it afterwards. The success step goes along with the
  // event, which lets a listener carry on in spite of the error.
  const auto fail = [&](std::vector<int32_t> errors) {
    OnGetPlatformSettingsError(
        {std::move(reply), std::move(errors), Then(&GameLoadManager::HandleGetPlatformSettingsSuccess)});
  };
  // Cleared first, so that after a failed reply the settings are absent and not left over from an
  // earlier run.
  _platformSettingsManager.Data = std::nullopt;
  // A blank body counts as a failure even with a success status. The error list is empty in both
  // cases, as nothing has been parsed yet.
  if (!reply.IsSuccessStatusCode || Trim(reply.jsonString).empty()) return fail({});
  Log::Plain("Got JSON Data:" + reply.jsonString);
  PlatformSettingsData& data = _platformSettingsManager.Data.emplace();
  ReadJson(reply.jsonString, data);
  // Data stays filled when the chain stops here. If the listener then carries on,
  // OnDownloadedGameSpecificPlatformSettings is skipped, because the callback enters after it.
  if (data.HasErrors(true) || data.maintenance) return fail(data.errors);

  // The same text is read a second time, into the game's own record. That record is a local, so
  // listeners must copy what they want to keep.
  PlatformSettingsDataHollowmere gameSettings;
  ReadJson(reply.jsonString, gameSettings);
  OnDownloadedGameSpecificPlatformSettings(gameSettings);
  HandleGetPlatformSettingsSuccess();
}

void GameLoadManager::HandleGetPlatformSettingsSuccess() {
  _analyticsManager.LogAnalytic("StartupLoadPlatformSettings");
  OnDownloadedPlatformSettings();
  // The minimum is tested before the recommendation. With a minimum of 100 and a recommendation of
  // 120, build 90 raises OnGameVersionInvalid, 110 raises OnGameVersionBehind, and 120 goes on to
  // the download. After either event nothing follows until a listener acts, for example through
  // StartDLCDownload.
  if (!IsBuildNumberValid())
    OnGameVersionInvalid();
  else if (!IsBuildNumberUpToDate())
    OnGameVersionBehind();
  else
    StartDLCDownload();
}

bool GameLoadManager::IsBuildNumberValid() const {
  return IsAtLeast("IsBuildNumberValid", _platformSettingsManager.MinVersion());
}
bool GameLoadManager::IsBuildNumberUpToDate() const {
  return IsAtLeast("IsBuildNumberUpToDate", _platformSettingsManager.RecommendedVersion());
}

bool GameLoadManager::IsAtLeast(const char* test, float version) const {
  const int32_t build = _applicationSettings.BuildNumber();
  // Versions may have fractions: 12.5 holds build 12 back and lets 13 pass. An equal version
  // passes.
  const bool isAtLeast = version <= static_cast<float>(build);
  Log::Plain(Format("{0}: {1} >= {2} == {3}", {test, build, version, isAtLeast}));
  return isAtLeast;
}

// --- content

void GameLoadManager::StartDLCDownload() {
  _dlcRetriever.AllowRetry();
  if (!_applicationSettings.DownloadDLC) {
    Log::Plain("Toggle 'DownloadDLC' set to false - skipping DLC download");
    // Skipping counts as success, so listeners get OnDownloadingDLCComplete without an
    // OnDownloadingDLC before it.
    return HandleDLCManifestDownloadComplete(true);
  }
  Log::Plain("Toggle 'DownloadDLC' set to true - downloading DLC");
  OnDownloadingDLC();
  _dlcManager.RetrieveManifest(Then(&GameLoadManager::HandleDLCManifestDownloadComplete));
}

void GameLoadManager::HandleDLCManifestDownloadComplete(bool isSuccess) {
  _analyticsManager.LogAnalytic("StartupManifestDownloaded");
  if (!isSuccess) Log::Warning("Unable to load DLC Manifest. Startup failed");
  OnDownloadingDLCComplete(isSuccess);
  // After a failure the chain rests here; it takes another StartDLCDownload or a new run to go on.
  if (isSuccess) _localisationManager.LoadLanguageStrings(Then(&GameLoadManager::StartLoginSequence));
}

// --- login

void GameLoadManager::StartLoginSequence() {
  // The ways in are tried in order, and the first that fits wins: an open session, saved account
  // information, a user ID in the key chain, and only then the player's choice or a new game.
  if (_loginManager.LoggedIn) return HandleLoggedIn();
  const auto saved = _loginManager.LoadLocalAccountInformation();
  if (saved && !saved->UserID.empty()) {
    OnLoggingIn();
    _loginManager.Login(*saved, Then(&GameLoadManager::HandleLoggedIn));
  } else if (_keyChainManager.HasUserIDStored()) {
    AccountInformationInstance guest;
    guest.AccountID = *_keyChainManager.GetUserID();
    _loginManager.Login(guest, Then(&GameLoadManager::HandleLoggedIn));
  } else if (_gameLocalData.HasLoggedIn || _platformServer.KeepsAnybody()) {
    // Somebody has played here before, so a new game isn't begun unasked. The run waits for one of
    // the player's choices.
    OnNotAutoLoggedIn();
  } else if (_applicationSettings.EnableDeveloperFeatures) {
    RetrieveAccountsForDevice();
  } else {
    StartNewGame();
  }
}

void GameLoadManager::RetrieveAccountsForDevice() {
  OnRetrievingAccountsForDevice();
  Log::Plain("Getting accounts registered to device.");
  // The result goes to one of two events and not to a next step, so the lambda carries the run
  // number itself, as Then would.
  _playerAccountManager.GetAccountsRegisteredToDevice(
      {*this, [this, run = _run](const std::vector<RecoveredUserData::Entry>& accounts) {
         if (run != _run) return;
         if (accounts.empty())
           OnNoLoginInformationAvailable();
         else
           OnAccountsFoundForDevice(accounts);
       }});
}

void GameLoadManager::DropAccountSearch() { _playerAccountManager.DropAccountSearch(); }

void GameLoadManager::StartNewGame() { _loginManager.LoginNewUser(Then(&GameLoadManager::HandleLoggedIn)); }

void GameLoadManager::StartFacebookGame() {
  OnLoggingIn();
  _loginManager.LoginExternalAccount(Constants::AccountTypes::FACEBOOK, Then(&GameLoadManager::HandleLoggedIn));
}

void GameLoadManager::StartAppleGame() {
  OnLoggingIn();
  _loginManager.LoginExternalAccount(Constants::AccountTypes::APPLE, Then(&GameLoadManager::HandleLoggedIn));
}

void GameLoadManager::RecoverAccount(const AccountInformationInstance& accountInformation) {
  _loginManager.Login(accountInformation, Then(&GameLoadManager::HandleLoggedIn));
}

// --- the saved game

void GameLoadManager::HandleLoggedIn() {
  // Set for every way in, an open session included. Later starts then ask the player before they
  // begin a new game.
  _gameLocalData.HasLoggedIn = true;
  _analyticsManager.LogAnalytic("StartupLoggedIn");
  OnGameDataDownloading();
  _persistenceManager.OnErrorDuringLoad.Remove<&GameLoadManager::HandleGameDataError>(
      *this);  // of a load that a restart left behind
  // In place before LoadGame is called, so that a failure reported during that call is heard too.
  _persistenceManager.OnErrorDuringLoad.Add<&GameLoadManager::HandleGameDataError>(*this);
  _persistenceManager.LoadGame(Then(&GameLoadManager::HandleGameDataLoaded));
}

void GameLoadManager::HandleGameDataError(const PersistenceErrorEventArgs& error) {
  // Success and failure both take the listener away, so it serves a single load.
  _persistenceManager.OnErrorDuringLoad.Remove<&GameLoadManager::HandleGameDataError>(*this);
  OnGameDataError(error);
}

void GameLoadManager::HandleGameDataLoaded() {
  _persistenceManager.OnErrorDuringLoad.Remove<&GameLoadManager::HandleGameDataError>(*this);
  OnValidatingGameData();
  // The first callback asks for a restart and isn't tied to the run; the second continues this run
  // with the result.
  _dataUpgradeManager.UpgradeDataSchema({*this, [this] { Restart(); }}, Then(&GameLoadManager::HandleUpgraded));
}

void GameLoadManager::HandleUpgraded(bool isReady) {
  if (!isReady) return Log::Plain("Schema update requires restart");
  const auto& account = _playerAccountManager.AccountInformation;
  if (account) {
    _loginManager.SaveLocalAccountInformation(*account);
    // This is the ID that StartLoginSequence falls back on when there is no saved account
    // information.
    if (!_applicationSettings.SaveLocally && account->AccountType == Constants::AccountTypes::GUEST)
      _keyChainManager.StoreUserID(account->AccountID);
  }
  if (_playerAccountManager.PrivacyTermsAccepted()) return GDPRAccepted();
  _analyticsManager.LogAnalytic("StartupShowGDPR");
  OnGDPRAcceptanceRequired(Then(&GameLoadManager::HandleGDPRAcceptance));
}

void GameLoadManager::HandleGDPRAcceptance() {
  _analyticsManager.LogAnalytic("StartupAcceptGDPR");
  GDPRAccepted();
}

void GameLoadManager::GDPRAccepted() {
  _playerAccountManager.AcceptPrivacyTerms();
  // The acceptance has to be stored. When saving locally, the account information is written a
  // second time, since HandleUpgraded wrote it before the terms were accepted.
  if (!_applicationSettings.SaveLocally)
    _persistenceManager.SaveUserGame();
  else if (const auto& account = _playerAccountManager.AccountInformation)
    _loginManager.SaveLocalAccountInformation(*account);
  OnGameSceneLoading();
  _analyticsManager.LogAnalytic("StartupDataValidated");
  // Set before the event and the callback, so that a StartGameLoadSequence called from either
  // returns at once.
  _isGameLoaded = true;
  OnGameLoadCompleted();
  // The member is emptied before the call, so the callback may store a new one by starting another
  // sequence.
  std::exchange(_onGameReady, {})();
  // A second load within the waiting time would otherwise leave two of these tasks running.
  _adStart.Stop();
  _adStart = Frame::Tasks().Start(*this, DelayAdManager());
}

// Advertising and what belongs to it would only hold up the first seconds in the sanctuary.
Task GameLoadManager::DelayAdManager() {
  co_await Seconds(10);
  co_await Until([this] { return _analyticsManager.IsSdkInitNoLongerBusy(); });
  _rewardedVideoManager.InitializeAdvertisingManager();
  // Consent is read after the wait, so a change made in the meantime counts.
  _rewardedVideoManager.ApplyDataSharingConsent(_playerAccountManager.AllowDataSharing());
  _analyticsManager.ApplyAllowAdPersonalizationSignals(_playerAccountManager.AllowDataSharing());
}

// Until a slow server answers, the player taps again and plays on: what that brings is saved, too.
void GameLoadManager::Logout() {
  // Lets one logout through for each run. In run 1 the first call finds 0 and goes on, the second
  // finds 1 and returns. Before the first run both numbers are 0, and nothing happens.
  if (std::exchange(_runToLeave, _run) == _run) return;
  _persistenceManager.SaveGame({*this, [this] {
                                  _persistenceManager.SaveGame(nullptr);
                                  // The loop ends before the logout, and the loaded mark is
                                  // cleared before Restart, as the next sequence would otherwise
                                  // return at once.
                                  _persistenceManager.StopSaveLoop();
                                  _isGameLoaded = false;
                                  _loginManager.Logout();
                                  Restart();
                                }});
  Frame::Tasks().Start(*this, StopWaitingToLeave(_run));
}

// What a server that hangs lacks stays on the device until the next login.
Task GameLoadManager::StopWaitingToLeave(int32_t run) {
  co_await UnscaledSeconds(PersistenceManager::SAVE_TIMEOUT_TIME);
  // Once the save has answered, the mark is cleared, and a new run has another number; either
  // shows that there is nothing left to give up.
  if (run == _run && _isGameLoaded) _platformServer.GiveUp();
}

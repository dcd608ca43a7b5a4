#pragma once
#include <vector>

#include "app/state/persistence_manager.h"
#include "engine/core/run/callback.h"
#include "engine/core/run/event.h"
#include "engine/core/run/task.h"
#include "platform/platform_server.h"
#include "platform/settings/platform_settings_data_hollowmere.h"

class AnalyticsManager;
class ConnectivityChecker;
class DataUpgradeManager;
class DLCManager;
class DLCRetriever;
class GameLocalData;
class ILocalisationManager;
class KeyChainManager;
class LoginManager;
class PlatformSettingsManager;
class PlayerAccountManager;
class RewardedVideoManager;
struct AccountInformationInstance;
struct ApplicationSettings;

struct PlatformSettingsErrorEventArgs {
  JsonData Data;  // the reply as it came
  std::vector<int32_t> Errors;
  Callback<> InterruptedAction;  // what was to follow
};

// Brings the game from nothing to the open door of the sanctuary: texts, connection, remote settings,
// build number, content, login, the saved game and its upgrade, and the terms. Each step waits for the one
// before. It shows nothing and decides nothing: whoever listens tells the player, and calls back with the
// player's choice. App-wide, so that the loaded game stays loaded when the scene changes.
class GameLoadManager : public Tracked {
 public:
  explicit GameLoadManager(Container& container);

  void StartGameLoadSequence(Callback<> onGameReady);  // at once when the game is loaded already
  void MarkGameNotLoaded() { _isGameLoaded = false; }
  void Restart() { OnResetRequested(); }
  void Logout();

  // The player's choices.
  void StartDLCDownload();  // after declining an update
  void RetrieveAccountsForDevice();
  void DropAccountSearch();  // the player has chosen another way in
  void StartNewGame();
  void StartFacebookGame();
  void StartAppleGame();
  void RecoverAccount(const AccountInformationInstance& accountInformation);

  Event<> OnGameLoadStarted, OnGameLoadCompleted, OnResetRequested;
  Event<> OnDownloadingPlatformSettings, OnDownloadedPlatformSettings;
  Event<const PlatformSettingsDataHollowmere&> OnDownloadedGameSpecificPlatformSettings;
  Event<const PlatformSettingsErrorEventArgs&> OnGetPlatformSettingsError;
  Event<> OnGameVersionInvalid, OnGameVersionBehind;
  Event<> OnDownloadingDLC;
  Event<bool> OnDownloadingDLCComplete;
  Event<> OnLoggingIn, OnNotAutoLoggedIn, OnRetrievingAccountsForDevice, OnNoLoginInformationAvailable;
  Event<const std::vector<RecoveredUserData::Entry>&> OnAccountsFoundForDevice;
  Event<> OnGameDataDownloading, OnValidatingGameData, OnGameSceneLoading;
  Event<const PersistenceErrorEventArgs&> OnGameDataError;
  Event<const Callback<>&> OnGDPRAcceptanceRequired;  // to be called when the player accepts

 private:
  // The next step, unless the sequence has begun anew in the meantime.
  template <class... Args>
  Callback<Args...> Then(void (GameLoadManager::*step)(Args...)) {
    return {*this, [this, step, run = _run](Args... args) {
              if (run == _run) (this->*step)(std::forward<Args>(args)...);
            }};
  }

  void HandleGetSettings(JsonData reply);
  void HandleGetPlatformSettingsSuccess();
  bool IsBuildNumberValid() const;
  bool IsBuildNumberUpToDate() const;
  bool IsAtLeast(const char* test, float version) const;
  void HandleDLCManifestDownloadComplete(bool isSuccess);
  void StartLoginSequence();
  void HandleLoggedIn();
  void HandleGameDataError(const PersistenceErrorEventArgs& error);
  void HandleGameDataLoaded();
  void HandleUpgraded(bool isReady);
  void HandleGDPRAcceptance();
  void GDPRAccepted();
  Task DelayAdManager();
  Task StopWaitingToLeave(int32_t run);

  PlatformServer& _platformServer;
  PlatformSettingsManager& _platformSettingsManager;
  PlayerAccountManager& _playerAccountManager;
  PersistenceManager& _persistenceManager;
  LoginManager& _loginManager;
  DLCManager& _dlcManager;
  DLCRetriever& _dlcRetriever;
  AnalyticsManager& _analyticsManager;
  RewardedVideoManager& _rewardedVideoManager;
  const ApplicationSettings& _applicationSettings;
  DataUpgradeManager& _dataUpgradeManager;
  ILocalisationManager& _localisationManager;
  GameLocalData& _gameLocalData;
  ConnectivityChecker& _connectivityChecker;
  KeyChainManager& _keyChainManager;

  Callback<> _onGameReady;
  int32_t _run = 0, _runToLeave = 0;  // the latter is being logged out
  bool _isGameLoaded = false;
  TaskRun _adStart;
};

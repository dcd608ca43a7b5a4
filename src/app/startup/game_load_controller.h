/*
 * Declares the controller that stands between the load sequence and the screen. It keeps
 * references to the managers that do the work, and its methods fall into dialogs, steps of the
 * login window, and handlers for errors of the settings, the game data and saving. Continuations
 * are made with Then, which binds a member function to this object. Retry count, dialog flag and
 * file count are members because they have to outlast a single call.
 */
#pragma once
#include <string>
#include <vector>

#include "app/controllers/controller_base.h"
#include "app/startup/full_screen_loading_ui_controller.h"
#include "platform/constants.h"
#include "platform/records/user_data.h"
#include "ui/i_popup_controller.h"

// Forward declarations are enough here, since these types appear only as references, parameters or
// inside a handle. A source file that calls into them needs their headers.
class DataUpgradeManager;
class DLCManager;
class DLCRetriever;
class GameLoadManager;
class INotificationService;
class ISceneLoader;
class LoginManager;
class PersistenceManager;
class PlatformSettingsManager;
struct ApplicationSettings;
struct ILoginUIView;
struct PersistenceErrorEventArgs;
struct PlatformSettingsErrorEventArgs;

// What the player sees of the start: a line for each step, the questions of the login window, and a dialog for
// whatever goes wrong, also when the game can't be saved later. All restarts end here, in the title.
class GameLoadController : public ControllerBase {
 public:
  explicit GameLoadController(Container& container);

  void ReloadGame();
  void ShowContentError();

 protected:
  void SetupController() override;

 private:
  // Unlike the Then of GameLoadManager this one carries no run number, so nothing here drops a
  // step that was handed out before a restart.
  Callback<> Then(void (GameLoadController::*step)()) {
    return {*this, [this, step] { (this->*step)(); }};
  }
  void ShowFeedbackOfLoad();
  void ListenToErrors();

  // Dialogs.
  void ShowTrouble(std::string title, std::string message, std::string button, Callback<> goOn);
  void ShowResetDialog(std::string title, std::string message);
  void ShowFailure(std::string title, std::string message);  // unless a full disk is the reason
  void ShowNoRoom(const Callback<>& saveAgain);
  void ShowUpdateRequired();
  void ShowUpdateAvailable();
  void ListenToUpgrades();
  bool ShowMaintenanceErrors(const std::vector<int32_t>& errors);
  void OpenStore() const;

  // The login window.
  void ShowLoginUI(Callback<> onLoad);
  void HideLoginUI(Callback<> onComplete = {});
  void ShowChooseStartupButtons();
  void ShowRecoverPanel();
  void ShowAvailableAccounts(const std::vector<RecoveredUserData::Entry>& accounts);
  void HandleNobodyFound();
  // The login window answers with an id alone, while GameLoadManager::RecoverAccount takes account
  // information.
  void RecoverSelectedAccount(uint32_t accountID);
  void ShowPrivacyTerms(const Callback<>& onAcceptance);
  void StartNewGame();
  void StartOnline(const std::string& feedback, Callback<> start);
  void HandleExternalLoginCancelled(Constants::AccountTypes type);

  void HandleGetPlatformSettingsError(const PlatformSettingsErrorEventArgs& error);
  void HandleGameDataError(const PersistenceErrorEventArgs& error);
  void HandleErrorDuringSave(const PersistenceErrorEventArgs& error);
  void SaveAgain(const PersistenceErrorEventArgs& error);
  void HandleBeginRetrieveNextDLC(const std::string& fileName, int32_t remainingCount);

  static constexpr int32_t SILENT_RETRIES = 3, RETRIES_BEFORE_RESET = 6;

  GameLoadManager& _gameLoadManager;
  DLCManager& _dlcManager;
  LoginManager& _loginManager;
  // Held by value, unlike the references around it, so it lives and ends with this controller and
  // needs its full header above.
  FullScreenLoadingUIController _loadingUI;
  IPopupController& _popupController;
  PersistenceManager& _persistenceManager;
  ISceneLoader& _sceneLoader;
  const ApplicationSettings& _applicationSettings;
  const PlatformSettingsManager& _platformSettingsManager;
  DataUpgradeManager& _dataUpgradeManager;
  DLCRetriever& _dlcRetriever;
  INotificationService& _notificationService;

  Handle<ILoginUIView> _loginUIView;
  std::vector<RecoveredUserData::Entry> _recoverableAccounts;
  int32_t _saveRetries = 0;
  bool _isNoRoomShown = false;
  // -1 keeps "not known yet" apart from 0, a download without files.
  int32_t _dlcCount = -1;  // files of the running download, once known
};

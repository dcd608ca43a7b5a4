/*
 * Turns the events of loading, login, downloads, data upgrades and saving into feedback lines,
 * login panels and dialogs, and turns the player's answers back into calls on the managers.
 * SetupController subscribes to the events; after that, control arrives through them and through
 * button callbacks. Steps that must not overlap with the login window go through HideLoginUI and
 * continue in its callback. Two members carry state between events: _loginUIView is set while the
 * login window is open, and _saveRetries counts repeated saves until one succeeds or the game
 * reloads.
 */
#include "app/startup/game_load_controller.h"

#include "app/settings/application_settings.h"
#include "app/startup/game_load_manager.h"
#include "app/startup/view/interfaces/i_login_ui_view.h"
#include "app/state/data_upgrade_manager.h"
#include "app/state/persistence_manager.h"
#include "content/downloads/dlc_manager.h"
#include "content/downloads/dlc_retriever.h"
#include "engine/core/log/log.h"
#include "engine/outside/device.h"
#include "engine/outside/disk_room.h"
#include "engine/outside/phone/i_notification_service.h"
#include "platform/accounts/login_manager.h"
#include "platform/accounts/player_account_manager.h"
#include "platform/settings/platform_settings_manager.h"
#include "ui/scenes/i_scene_loader.h"

// Building the controller subscribes to nothing. _loadingUI takes its views from the same
// container, so ILoadingUIView and ILoadingFeedbackView have to be bound by then.
GameLoadController::GameLoadController(Container& container)
    : _gameLoadManager(container.Get<GameLoadManager>()),
      _dlcManager(container.Get<DLCManager>()),
      _loginManager(container.Get<LoginManager>()),
      _loadingUI(container),
      _popupController(container.Get<IPopupController>()),
      _persistenceManager(container.Get<PersistenceManager>()),
      _sceneLoader(container.Get<ISceneLoader>()),
      _applicationSettings(container.Get<ApplicationSettings>()),
      _platformSettingsManager(container.Get<PlatformSettingsManager>()),
      _dataUpgradeManager(container.Get<DataUpgradeManager>()),
      _dlcRetriever(container.Get<DLCRetriever>()),
      _notificationService(container.Get<INotificationService>()) {}

// Has to run before the load begins, since events raised earlier find no listener here and their
// text or dialog would not appear.
void GameLoadController::SetupController() {
  ShowFeedbackOfLoad();
  ListenToErrors();
  ListenToUpgrades();
  _gameLoadManager.OnResetRequested.Add<&GameLoadController::ReloadGame>(*this);
  _gameLoadManager.OnNotAutoLoggedIn.Add<&GameLoadController::ShowChooseStartupButtons>(*this);
  _gameLoadManager.OnNoLoginInformationAvailable.Add<&GameLoadController::HandleNobodyFound>(*this);
  _gameLoadManager.OnAccountsFoundForDevice.Add<&GameLoadController::ShowAvailableAccounts>(*this);
  _gameLoadManager.OnGDPRAcceptanceRequired.Add<&GameLoadController::ShowPrivacyTerms>(*this);
  _gameLoadManager.OnGameVersionInvalid.Add<&GameLoadController::ShowUpdateRequired>(*this);
  _gameLoadManager.OnGameVersionBehind.Add<&GameLoadController::ShowUpdateAvailable>(*this);
  _loginManager.OnExternalAccountLoginCancelled.Add<&GameLoadController::HandleExternalLoginCancelled>(*this);
}

// The scene that ends saves the game.
void GameLoadController::ReloadGame() {
  // After the last dialog of HandleErrorDuringSave the counter stands beyond its limit, where a
  // failed save gets no answer. Back at zero, a save made while the scene ends has its full set of
  // attempts again.
  _saveRetries = 0;
  _gameLoadManager.MarkGameNotLoaded();
  _sceneLoader.LoadSceneAsync("SplashScene");
}

// --- what goes on

void GameLoadController::ShowFeedbackOfLoad() {
  // The handler keeps the key as a string_view for as long as it is subscribed, so pass literals
  // here, not a string that ends with its scope. An event that carries a value does not fit
  // Event<> and needs a handler of its own, like OnDownloadingDLCComplete.
  const auto show = [this](Event<>& event, std::string_view key) {
    event.Add(*this, [this, key] { _loadingUI.SetFeedbackText(key); });
  };
  show(_gameLoadManager.OnGameLoadStarted, "LOGIN_GAME_LOADING");
  show(_gameLoadManager.OnDownloadingPlatformSettings, "LOGIN_DOWNLOADING_SETTINGS");
  show(_gameLoadManager.OnDownloadedPlatformSettings, "Downloading Settings Complete");
  show(_gameLoadManager.OnDownloadingDLC, "LOGIN_CHECKING_FOR_UPDATES");
  _gameLoadManager.OnDownloadingDLCComplete.Add(*this, [this](bool isSuccess) {
    _loadingUI.SetFeedbackText(isSuccess ? "LOGIN_DLC_LOADED" : "LOGIN_DLC_FAILED");
  });
  show(_gameLoadManager.OnRetrievingAccountsForDevice, "LOGIN_SEARCHING_GAMES");
  // HideLoginUI empties the feedback text if the window is open. It is therefore added before the
  // handler that shows the new line, so that with handlers run in the order of adding, the line
  // stays. The same holds for OnGameLoadCompleted below.
  _gameLoadManager.OnLoggingIn.Add(*this, [this] { HideLoginUI(); });
  show(_gameLoadManager.OnLoggingIn, "LOGIN_LOGGING_IN");
  show(_gameLoadManager.OnGameDataDownloading, "LOGIN_DOWNLOADING_GAME_DATA");
  show(_gameLoadManager.OnValidatingGameData, "LOGIN_DOWNLOADED_GAME_DATA");
  show(_gameLoadManager.OnGameSceneLoading, "LOGIN_OPENING_GAME");
  _gameLoadManager.OnGameLoadCompleted.Add(*this, [this] { HideLoginUI(); });
  show(_gameLoadManager.OnGameLoadCompleted, "LOGIN_GAME_LOADED");

  // -1 means that the number of files is not known yet; the first file of the new retrieval sets
  // it.
  _dlcRetriever.OnBeginRetrieveDLC.Add(*this, [this] { _dlcCount = -1; });
  show(_dlcRetriever.OnBeginRetrieveDLC, "LOGIN_DLC_LOADING");
  _dlcRetriever.OnBeginRetrieveNextDLC.Add<&GameLoadController::HandleBeginRetrieveNextDLC>(*this);
}

void GameLoadController::HandleBeginRetrieveNextDLC(const std::string& fileName, int32_t remainingCount) {
  Log::Plain(Format("Downloading Data DLC:{0}, remaining:{1}", {fileName, remainingCount}));
  // The total is worked out from the first file: with 4 remaining after it, _dlcCount becomes 5
  // and the line reads 1/5. The next file comes with 3 remaining and gives 5 - 3, so 2/5. Later
  // files leave the total alone.
  if (_dlcCount < 0) _dlcCount = remainingCount + 1;
  _loadingUI.SetFeedbackText("LOGIN_DLC_FILE_LOADING", {Format("{0}/{1}", {_dlcCount - remainingCount, _dlcCount})});
}

// --- dialogs

void GameLoadController::ShowTrouble(std::string title, std::string message, std::string button, Callback<> goOn) {
  // Without a close button, the single button is the way out of the dialog, so goOn cannot be
  // passed over by closing it.
  _popupController.ShowDialog({.Title = std::move(title),
                               .Message = std::move(message),
                               .Img = PopupImg::Sad,
                               .Buttons = {{std::move(button), std::move(goOn)}},
                               .ShowCloseButton = false});
}

void GameLoadController::ShowResetDialog(std::string title, std::string message) {
  ShowTrouble(std::move(title), std::move(message), "RESET", Then(&GameLoadController::ReloadGame));
}

void GameLoadController::ShowFailure(std::string title, std::string message) {
  // A full disk takes precedence over the error that was reported: the player reads about the
  // missing room, which they can do something about, and not the caller's text. Either way the
  // button reloads the game.
  if (DiskRoom::IsLeft())
    ShowResetDialog(std::move(title), std::move(message));
  else
    ShowResetDialog("NO_ROOM_TITLE", "NO_ROOM_DESC");
}

// What was done since the last save is only in memory, so the game stays as it is until there is room.
void GameLoadController::ShowNoRoom(const Callback<>& saveAgain) {
  // Saves may go on failing while the dialog is open; the flag keeps them from stacking further
  // dialogs on it.
  if (std::exchange(_isNoRoomShown, true)) return;
  // The capture copies saveAgain, which is a reference to the caller's object and may be gone when
  // the button is tapped.
  const auto retry = [=, this] {
    // Cleared before saving, because that save can fail for lack of room again and must then be
    // able to show the dialog anew.
    _isNoRoomShown = false;
    saveAgain();
  };
  ShowTrouble("NO_ROOM_TITLE", "NO_ROOM_DESC", "OKAY", {*this, retry});
}

void GameLoadController::OpenStore() const { Device::Current().OpenAddress(_platformSettingsManager.StoreURL()); }

void GameLoadController::ShowUpdateRequired() {
  // The dialog opens in the callback, once the login window is out of the way. Its button leads to
  // the store and nothing here resumes the load, unlike in ShowUpdateAvailable.
  HideLoginUI({*this, [this] {
                 _popupController.ShowDialog({.Title = "UPDATE_REQUIRED",
                                              .Message = "UPDATE_REQUIRED_DESCRIPTION",
                                              .Buttons = {{"OKAY", {*this, [this] { OpenStore(); }}}}});
               }});
}

void GameLoadController::ShowUpdateAvailable() {
  // The load waits for this answer. Declining the update calls StartDLCDownload and so carries on
  // with the present version, while accepting opens the store and does not start the download.
  HideLoginUI({*this, [this] {
                 _popupController.ShowDialog(
                     {.Title = "UPDATE_AVAILABLE_TITLE",
                      .Message = "UPDATE_AVAILABLE_DESC",
                      .Img = PopupImg::Construction,
                      .Buttons = {{"ENABLE_NOTIFICATIONS_NO", {*this, [this] { _gameLoadManager.StartDLCDownload(); }}},
                                  {"ENABLE_NOTIFICATIONS_YES", {*this, [this] { OpenStore(); }}}},
                      .ShowCloseButton = false});
               }});
}

void GameLoadController::ListenToUpgrades() {
  // The upgrade manager hands over a callback with each popup and learns the answer through it.
  // Here it hangs on the button, as there is no close button; in the information popup below it
  // hangs on closing.
  _dataUpgradeManager.OnUpgradePopupRequired.Add(
      *this, [this](const std::string& title, const std::string& message, const Callback<>& onClose) {
        _popupController.ShowDialog({.Title = title,
                                     .Message = message,
                                     .Img = PopupImg::Construction,
                                     .Buttons = {{"RESET", onClose}},
                                     .ShowCloseButton = false});
      });
  _dataUpgradeManager.OnUpgradeInfoPopupRequired.Add(
      *this, [this](const std::string& title, const std::string& message, const Callback<>& onClose) {
        _popupController.ShowDialog({.Title = title, .Message = message, .OnCloseTap = onClose});
      });
  _dataUpgradeManager.OnOptionPopupRequred.Add(
      *this, [this](const std::string& title, const std::string& message, const DataUpgradeManager::Option& keep,
                    const DataUpgradeManager::Option& reset) {
        // Each option brings its own text and action. With no close button the player has to pick
        // one of the two, so neither keeping nor resetting happens by default.
        _popupController.ShowDialog({.Title = title,
                                     .Message = message,
                                     .Img = PopupImg::Construction,
                                     .Buttons = {{reset.Text, reset.OnChosen}, {keep.Text, keep.OnChosen}},
                                     .ShowCloseButton = false});
      });
}

// --- the login window

void GameLoadController::ShowLoginUI(Callback<> onLoad) {
  // With the window already open, onLoad runs at once, before this call returns; otherwise it runs
  // when the window has loaded.
  if (_loginUIView) return onLoad();
  // A late callback can arrive after the scene has changed. The request is then dropped with a
  // warning, and onLoad does not run.
  if (_sceneLoader.IsDestroyed())
    return Log::Warning("Attempt to use SceneLoader when it has been destroyed (after SceneChange)");
  const auto open = [=, this](Handle<ILoginUIView> view) {
    // Two calls can both start loading before the window is there. The second to arrive finds
    // _loginUIView set and does not subscribe again, so one tap opens a page once.
    if (!_loginUIView) {
      view->OnPrivacyPolicyRequested.Add(
          *this, [this] { Device::Current().OpenAddress(_applicationSettings.PrivacyPolicyURL); });
      view->OnTermsOfServiceRequested.Add(
          *this, [this] { Device::Current().OpenAddress(_applicationSettings.TermsOfService); });
    }
    // Set before onLoad, because the callers' callbacks use _loginUIView to show their panel.
    _loginUIView = view;
    onLoad();
  };
  _sceneLoader.LoadUIAsync<ILoginUIView>(UIScene::LoginUI, "LoginUIView", {*this, open}, true);
}

void GameLoadController::HideLoginUI(Callback<> onComplete) {
  // This is also called when no window is open, for instance at the end of a load; the current
  // line is then left standing.
  if (_loginUIView) _loadingUI.SetFeedbackText("");
  // The member is emptied before the unloading starts, so a ShowLoginUI in the meantime loads a
  // window instead of using the one that is closing. Callers such as StartOnline go on in
  // onComplete even if no window was open, so it is passed along with an empty view too.
  _sceneLoader.UnloadUIAsync(UIScene::LoginUI, std::exchange(_loginUIView, nullptr), std::move(onComplete));
}

void GameLoadController::ShowChooseStartupButtons() {
  ShowLoginUI({*this, [this] {
                 _loginUIView->ShowChooseLoginPanel(Then(&GameLoadController::ShowRecoverPanel),
                                                    Then(&GameLoadController::StartNewGame));
               }});
}

void GameLoadController::ShowRecoverPanel() {
  // Facebook and Apple go through StartOnline, which closes the window and checks the network
  // first. The search by device leaves the window open, and HandleNobodyFound tells from this that
  // the player asked for it.
  const auto startFacebook = [this] {
    StartOnline("LOGIN_STARTING_FACEBOOK", {*this, [this] { _gameLoadManager.StartFacebookGame(); }});
  };
  const auto startApple = [this] {
    StartOnline("LOGIN_STARTING_APPLE", {*this, [this] { _gameLoadManager.StartAppleGame(); }});
  };
  const auto recover = [this] { _gameLoadManager.RetrieveAccountsForDevice(); };
  ShowLoginUI({*this, [=, this] {
                 _loginUIView->ShowRecoverPanel({*this, startFacebook}, {*this, startApple}, {*this, recover},
                                                Then(&GameLoadController::ShowChooseStartupButtons),
                                                _loginManager.LoginCancelled);
               }});
}

void GameLoadController::ShowAvailableAccounts(const std::vector<RecoveredUserData::Entry>& accounts) {
  // The list is copied since it is needed after the event has ended: when the window has loaded,
  // and again when RecoverSelectedAccount looks up the choice.
  _recoverableAccounts = accounts;
  ShowLoginUI({*this, [this] {
                 _loginUIView->ShowAvailableAccounts(
                     _recoverableAccounts, {*this, [this](uint32_t accountID) { RecoverSelectedAccount(accountID); }},
                     Then(&GameLoadController::ShowChooseStartupButtons));
               }});
}

// Whoever has asked for their dogs may find them by another way in.
void GameLoadController::HandleNobodyFound() {
  // With no login window open, nobody asked for an old game, so a new one begins. Being offline
  // takes the same path, because StartOnline then shows the network dialog and starts nothing.
  if (!_loginUIView || !Device::Current().IsConnected()) return StartNewGame();
  HideLoginUI({*this, [this] {
                 ShowTrouble("GAME_LOST_TITLE", "LOGIN_NOBODY_FOUND_DESC", "OKAY",
                             Then(&GameLoadController::ShowChooseStartupButtons));
               }});
}

void GameLoadController::RecoverSelectedAccount(uint32_t accountID) {
  _gameLoadManager.DropAccountSearch();
  HideLoginUI({*this, [=, this] {
                 // The id chosen is matched against userGame.id, while RecoverAccount receives the
                 // account_id of the entry that was found. If no entry matches, the player returns
                 // to the first choice.
                 const auto account = std::ranges::find(_recoverableAccounts, accountID,
                                                        [](const auto& entry) { return entry.userGame.id; });
                 if (account == _recoverableAccounts.end()) return ShowChooseStartupButtons();
                 _gameLoadManager.RecoverAccount(
                     {.AccountID = account->userAccount.account_id, .GameUserData = account->userGame});
               }});
}

void GameLoadController::ShowPrivacyTerms(const Callback<>& onAcceptance) {
  _loadingUI.SetFeedbackText("");
  // Acceptance is reported once the window has closed, so that whatever follows does not run
  // behind it. The callback is copied into the lambda, as the tap comes long after this method has
  // returned.
  const auto accept = [=, this] { HideLoginUI(onAcceptance); };
  ShowLoginUI({*this, [=, this] { _loginUIView->ShowGDPRButton({*this, accept}); }});
}

void GameLoadController::StartNewGame() {
  StartOnline("LOGIN_STARTING_NEW_GAME", {*this, [this] { _gameLoadManager.StartNewGame(); }});
}

void GameLoadController::StartOnline(const std::string& feedback, Callback<> start) {
  // The search is dropped before the window closes. HandleNobodyFound reads a closed window as
  // nobody having asked, so a result coming in after that would begin a new game beside the start
  // chosen here.
  _gameLoadManager.DropAccountSearch();
  HideLoginUI({*this, [=, this] {
                 // Checked after hiding, so that the dialog does not meet the login window.
                 // Offline, start is not called, and the dialog's button reloads the game.
                 if (!Device::Current().IsConnected())
                   return ShowResetDialog("NETWORK_ERROR_TITLE", "NETWORK_ERROR_START_DESC");
                 _loadingUI.SetFeedbackText(feedback);
                 start();
               }});
}

// Also when nobody chose it now: the account of the last time may ask to sign in again.
void GameLoadController::HandleExternalLoginCancelled(Constants::AccountTypes) {
  // StartOnline has closed the login window before an external login begins, so the choice has to
  // be opened again. This waits until the player closes the dialog.
  const auto chooseAgain = [this] {
    Log::Plain("HandleExternalLoginCancelled, loading Startup buttons");
    ShowChooseStartupButtons();
  };
  _popupController.ShowDialog({.Title = "LOGIN_EXTERNAL_FAILED_TITLE",
                               .Message = "LOGIN_EXTERNAL_FAILED_DESC",
                               .Img = PopupImg::Sad,
                               .OnCloseTap = {*this, chooseAgain}});
}

// --- what goes wrong

void GameLoadController::ListenToErrors() {
  _dlcManager.OnDLCError.Add<&GameLoadController::ShowContentError>(*this);
  _loginManager.OnLoginError.Add(*this, [this](const LoginErrorEventArgs&) {
    ShowFailure("LOGIN_SERVER_ERROR_TITLE", "LOGIN_SERVER_ERROR_DESC");
  });
  // A failed recovery goes straight back to the choice of how to start, without a dialog.
  _loginManager.OnErrorDuringRecoverUser.Add<&GameLoadController::ShowChooseStartupButtons>(*this);
  _gameLoadManager.OnGetPlatformSettingsError.Add<&GameLoadController::HandleGetPlatformSettingsError>(*this);
  _gameLoadManager.OnGameDataError.Add<&GameLoadController::HandleGameDataError>(*this);
  _persistenceManager.OnErrorDuringSave.Add<&GameLoadController::HandleErrorDuringSave>(*this);
  _persistenceManager.OnGameLost.Add(*this, [this](const Callback<>& beginAnew) {
    _notificationService.CancelAll();  // the dogs that would call are gone
    ShowTrouble("GAME_LOST_TITLE", "GAME_LOST_DESC", "OKAY", beginAnew);
  });
}

void GameLoadController::ShowContentError() { ShowFailure("LOGIN_DLC_ERROR_TITLE", "LOGIN_DLC_ERROR_DESC"); }

bool GameLoadController::ShowMaintenanceErrors(const std::vector<int32_t>& errors) {
  // The order of this table decides when a reply holds several codes: maintenance of the game is
  // shown before that of the user. A code's name doubles as the stem of its texts, so
  // ERROR_USER_MAINTENANCE gives ERROR_USER_MAINTENANCE_TITLE and _DESC. The result tells the
  // caller whether a dialog is up, so that it does not add its own.
  constexpr std::pair<int32_t, const char*> texts[] = {
      {Constants::ERROR_GAME_IN_MAINTENANCE, "ERROR_GAME_IN_MAINTENANCE"},
      {Constants::ERROR_USERGAME_MAINTENANCE, "ERROR_USERGAME_MAINTENANCE"},
      {Constants::ERROR_USER_MAINTENANCE, "ERROR_USER_MAINTENANCE"}};
  for (const auto& [code, text] : texts) {
    if (std::ranges::find(errors, code) == errors.end()) continue;
    ShowResetDialog(std::string(text) + "_TITLE", std::string(text) + "_DESC");
    return true;
  }
  return false;
}

void GameLoadController::HandleGetPlatformSettingsError(const PlatformSettingsErrorEventArgs& error) {
  if (!ShowMaintenanceErrors(error.Errors)) ShowFailure("LOGIN_SERVER_ERROR_TITLE", "LOGIN_SETTINGS_ERROR_DESC");
}

void GameLoadController::HandleGameDataError(const PersistenceErrorEventArgs& error) {
  const UserData& reply = error.UserData;
  if (ShowMaintenanceErrors(reply.errors)) return;
  // The reset flag is asked first and wins even if the reply holds a game. Otherwise an id other
  // than 0 gives the general ERROR texts, and 0 those about contact with the server.
  const char* text = reply.userGame.reset ? "ERROR_RELOAD" : reply.userGame.id != 0 ? "ERROR" : "ERROR_SERVER_CONTACT";
  ShowFailure(std::string(text) + "_TITLE", std::string(text) + "_DESC");
}

// Three silent attempts, three more offline, and then the player has to start again.
void GameLoadController::HandleErrorDuringSave(const PersistenceErrorEventArgs& error) {
  const UserData& reply = error.UserData;
  // Errors that a repeated save would not cure are handled first and return: maintenance with a
  // dialog, ERROR_RELOAD with an immediate reload. Other codes and a bad status are logged and
  // fall through to the attempts below.
  if (!reply.errors.empty()) {
    Log::Plain(Format("SAVE ERROR {0}", {reply.errors.front()}));
    if (ShowMaintenanceErrors(reply.errors)) return;
    if (reply.Has(Constants::ERROR_RELOAD)) return ReloadGame();
  } else if (!reply.IsSuccessStatusCode) {
    Log::Plain(Format("SAVE ERROR with failed IsSuccessStatusCode, but no errors. StatusCode={0}", {reply.StatusCode}));
  }

  // A full disk is handled apart from the silent attempts, since the save is repeated when the
  // player taps the button. The lambda copies error, which is a reference that the dialog would
  // outlive.
  if (!DiskRoom::IsLeft()) return ShowNoRoom({*this, [=, this] { SaveAgain(error); }});
  // SaveAgain raises the counter with each attempt. The first three failures find 0, 1 and 2 and
  // are repeated as they are; the next three find 3, 4 and 5 and go offline before they are
  // repeated; the seventh finds 6 and brings the dialog.
  if (_saveRetries < SILENT_RETRIES) {
    Log::Plain("Save: Silent retry triggered");
    SaveAgain(error);
  } else if (_saveRetries < RETRIES_BEFORE_RESET) {
    Log::Plain("Save: too many silent retries triggered, going offline");
    _persistenceManager.ForceOffline();
    // The increment takes the counter past the limit, so further failures match no branch and the
    // dialog is not opened twice. ReloadGame, behind its button, sets the counter back.
    SaveAgain(error);
  } else if (_saveRetries++ == RETRIES_BEFORE_RESET) {
    ShowTrouble("NETWORK_ERROR_TITLE", "NETWORK_ERROR_SAVING_DESC", "OKAY", Then(&GameLoadController::ReloadGame));
  }
}

void GameLoadController::SaveAgain(const PersistenceErrorEventArgs& error) {
  // Counted before saving, so that a failure reported from within SaveGame already sees the new
  // number.
  ++_saveRetries;
  _persistenceManager.SaveGame({*this, [this, interrupted = error.InterruptedAction] {
                                  // The counter returns to zero before the held-up action goes on,
                                  // as that action may save too and should have its full set of
                                  // attempts. The action was copied into the lambda because error
                                  // may be gone by then.
                                  _saveRetries = 0;
                                  interrupted();
                                }});
}

/*
 * Shows an error window for a logged exception and asks for a reset once it is closed. The state
 * goes from Idle through Loading and Showing to Closing and back, and only in Idle is a new error
 * taken up. If the window can't be loaded, a popup takes its place and leads to the same end,
 * HandleErrorClosed. The server logger gets the error while the window is still being loaded.
 */
#include "app/errors/error_controller.h"

#include "app/errors/log_handler_manager.h"
#include "app/errors/server_error_logger.h"
#include "app/errors/view/interfaces/i_error_view.h"
#include "app/settings/application_settings.h"
#include "app/state/game_server_data.h"
#include "app/state/persistence_manager.h"
#include "content/downloads/dlc_manager.h"
#include "engine/outside/clipboard.h"
#include "services/model/support/helpshift_manager.h"
#include "ui/i_popup_controller.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

std::string WithOrigin(const std::string& errorMessage, const std::string& stackTrace) {
  return errorMessage + " @ " + ErrorController::GetFirstLineOfStackTrace(stackTrace);
}

}  // namespace

ErrorController::ErrorController(Container& container)
    : _serverErrorLogger(container.Get<ServerErrorLogger>()),
      _gameServerData(container.Get<GameServerData>()),
      _applicationSettings(container.Get<ApplicationSettings>()),
      _sceneLoader(container.Get<ISceneLoader>()),
      _popupController(container.Get<IPopupController>()),
      _persistenceManager(container.Get<PersistenceManager>()),
      _dlcManager(container.Get<DLCManager>()),
      _logHandlerManager(container.Get<LogHandlerManager>()),
      _helpshiftManager(container.Get<HelpshiftManager>()) {}

void ErrorController::SetupController() { Log::OnLine.Add<&ErrorController::HandleLog>(*this); }

void ErrorController::HandleLog(const LogLine& line) {
  // Other levels must end here before anything is written: this runs inside the log's own event,
  // and the lines below are logged too.
  if (line.level != LogLevel::Exception) return;
  Log::Plain("Caught error: " + line.text + " with StackTrace:\n" + line.trace);
  HandleOnErrorRaised(line.text, line.trace);
}

void ErrorController::HandleOnErrorRaised(const std::string& errorMessage, const std::string& stackTrace) {
  // One error at a time. Later ones leave a warning in the log but reach neither the window nor
  // the server logger.
  if (_state != State::Idle) {
    return Log::Warning("Secondary error message swallowed (already displaying an error):\n" + errorMessage +
                        "\nStack:\n" + stackTrace);
  }
  // Set before the loading begins, so that an error raised by the loading itself is swallowed
  // rather than opening a second window.
  _state = State::Loading;
  _sceneLoader.LoadUIAsync<IErrorView>(
      UIScene::ErrorUI, "ErrorCanvas",
      {*this, [=, this](Handle<IErrorView> view) { ShowView(view, errorMessage, stackTrace); }}, true);
  _serverErrorLogger.LogError(WithOrigin(errorMessage, stackTrace), stackTrace);
}

void ErrorController::ShowView(Handle<IErrorView> view, const std::string& errorMessage,
                               const std::string& stackTrace) {
  // The state stays Loading while the popup is open, which keeps further errors out until its
  // button is pressed.
  if (!view) return ShowMessage();
  _state = State::Showing;
  _view = view;
  _view->OnCloseRequested.Add<&ErrorController::HandleCloseRequested>(*this);
  _view->OnCopyRequested.Add(*this, [errorMessage] {
    if (!Clipboard::SetText(errorMessage)) Log::Plain("Unable to copy to clipboard on this device.");
  });
  _view->OnContactSupportRequested.Add(*this, [=, this] {
    // The logs are fetched when the player asks for support, so they also hold what was written
    // after the error.
    _helpshiftManager.ShowSupportConversation(WithOrigin(errorMessage, stackTrace), _logHandlerManager.GetLogs(),
                                              stackTrace);
  });
  // One setting decides both: with details come the message, its trace and the button to copy the
  // message. Otherwise the player sees only a friendly text.
  const bool isDetailed = _applicationSettings.ShowDetailedErrors();
  if (isDetailed)
    _view->ShowError(errorMessage, stackTrace);
  else
    _view->ShowFriendlyMessage();
  _view->ShowClipboardButton(isDetailed);
  _view->ShowSupportButton(true);
  _view->ShowUserID(_persistenceManager.UserID());
  // Without a downloaded version the view gets an empty text.
  _view->ShowVersion(_applicationSettings.Version, _dlcManager.GetDlcVersion().value_or(""));
}

// In place of a window that can't be had. Nobody but the player starts the game anew: what fails at each start would
// do so for ever.
void ErrorController::ShowMessage() {
  // The popup has no close button, so its one button is the way to HandleErrorClosed.
  _popupController.ShowDialog({.Title = "ERROR_TITLE",
                               .Message = "ERROR_DESC",
                               .Img = PopupImg::Sad,
                               .Buttons = {{"RESET", {*this, [this] { HandleErrorClosed(); }}}},
                               .ShowCloseButton = false});
}

void ErrorController::HandleCloseRequested() {
  // A second request while the window is closing is ignored, so it is unloaded and the reset asked
  // for only once.
  if (_state != State::Showing) return;
  Log::Plain("Attempt to close error handler");
  _state = State::Closing;
  _sceneLoader.UnloadUIAsync(UIScene::ErrorUI, _view, {*this, [this] { HandleErrorClosed(); }});
}

// After the restart the player and the dogs are where they live, not where an event took them.
void ErrorController::HandleErrorClosed() {
  Log::Plain("Attempt to reset scene");
  // Back to Idle before the reset is asked for, so an error during the reset can be shown again.
  _state = State::Idle;
  _gameServerData.ZoneData.EventZone.clear();
  for (const auto& dog : _gameServerData.DogData.ActiveDogs) dog->EventZone.clear();
  OnResetRequested();
}

std::string ErrorController::GetFirstLineOfStackTrace(const std::string& stackTrace) {
  const std::size_t end = stackTrace.find('\n');
  // "a\nb" gives "a", and a trace without a line break is returned whole. One that begins with a
  // break is returned whole too, as its first line would be empty.
  return end == 0 ? stackTrace : stackTrace.substr(0, end);
}

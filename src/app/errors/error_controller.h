#pragma once
#include <string>

#include "app/controllers/controller_base.h"
#include "engine/core/log/log.h"

class DLCManager;
class GameServerData;
class HelpshiftManager;
class IPopupController;
class ISceneLoader;
class LogHandlerManager;
class PersistenceManager;
class ServerErrorLogger;
struct ApplicationSettings;
struct IErrorView;

// Shows each logged exception to the player, one at a time, and reports it to the server. When the window is
// closed the game has to start anew.
class ErrorController : public ControllerBase {
 public:
  explicit ErrorController(Container& container);

  Event<> OnResetRequested;

  static std::string GetFirstLineOfStackTrace(const std::string& stackTrace);

 protected:
  void SetupController() override;

 private:
  enum class State { Idle, Loading, Showing, Closing };

  void HandleLog(const LogLine& line);
  void HandleOnErrorRaised(const std::string& errorMessage, const std::string& stackTrace);
  void ShowView(Handle<IErrorView> view, const std::string& errorMessage, const std::string& stackTrace);
  void ShowMessage();
  void HandleCloseRequested();
  void HandleErrorClosed();

  ServerErrorLogger& _serverErrorLogger;
  GameServerData& _gameServerData;
  const ApplicationSettings& _applicationSettings;
  ISceneLoader& _sceneLoader;
  IPopupController& _popupController;
  const PersistenceManager& _persistenceManager;
  DLCManager& _dlcManager;
  LogHandlerManager& _logHandlerManager;
  HelpshiftManager& _helpshiftManager;

  State _state = State::Idle;
  Handle<IErrorView> _view;
};

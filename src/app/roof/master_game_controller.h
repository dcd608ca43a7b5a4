#pragma once
#include <string_view>

#include "app/controllers/controller_base.h"
#include "app/startup/full_screen_loading_ui_controller.h"

class AudioController;
class ConstantsManager;
class DatabaseManager;
class ErrorController;
class GameLoadManager;
class GameLocalData;
class GameServerData;
class PersistenceManager;
class PopupController;

// The root of a scene's controllers: brings the player's game to life when the scene starts, and saves it when
// the scene ends. Restarts and dialogs about lost connections work in every scene.
class MasterGameController : public ControllerBase, public virtual IMasterGameController {
 public:
  explicit MasterGameController(Container& container);

 protected:
  void SetupController() override;
  void CleanupController() override;

  virtual std::string_view SceneID() const = 0;  // in analytics

  // Makes what a scene of the game needs before anything is loaded, so that whoever subscribes in its constructor
  // hears of all that happens. A master names every service that it asks for later; a test holds it to that.
  template <class... Services>
  void MakeServices() {
    (_container.Get<Services>(), ...);
  }
  void MakeSharedServices();  // those of LoadGame

  void StartGame(Callback<> onReady);  // the device's settings, then login and all that belongs to it
  // The same, then content, tables, the saved game and the constants, each after the one before. What was done
  // in this run already answers at once.
  void LoadGame(Callback<> onCompleteCallback);
  void LogAnalytic(std::string_view eventName) const;

  Container& _container;
  GameServerData& _gameServerData;
  PersistenceManager& _persistenceManager;
  PopupController& _popupController;
  AudioController& _audioController;
  FullScreenLoadingUIController _loadingUI;

 private:
  Callback<> Then(void (MasterGameController::*step)()) {
    return {*this, [this, step] { (this->*step)(); }};
  }
  void LoadAudioToggler();
  void LoadContent();
  Task DownloadContent(std::string endPoint);
  void OpenDatabase();
  void SetupDatabase();
  void PostDataLoad();
  void PostServerDataLoad();
  void LoadZoneMap();
  void ImportConstants();
  void LoadRewardTables();
  void LoadUIControllers();

  GameLocalData& _gameLocalData;
  GameLoadManager& _gameLoadManager;
  DatabaseManager& _databaseManager;
  ConstantsManager& _constantsManager;
  ErrorController& _errorController;
  Callback<> _onLoaded;
};

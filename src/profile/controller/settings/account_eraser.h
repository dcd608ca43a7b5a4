#pragma once
#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"

class GameLoadManager;
class IPopupController;
class LoginManager;
class PersistenceManager;
class PlatformServer;
class PushNotificationManager;

// Erases the account on the server, tells the player, and begins anew. Nothing is saved from the request on, unless
// it fails. A service of the scene, so that it sees this through whatever becomes of the window that asked.
//
//   _eraser.Erase({*this, [this] { OnCloseRequested(); }});
class AccountEraser : public Tracked {
 public:
  explicit AccountEraser(Container& container);

  void Erase(Callback<> onFailureRead);

 private:
  void HandleErased();
  void CheckWhetherErased(Callback<> onFailureRead);
  void HandleFailed(Callback<> onFailureRead);

  PlatformServer& _platformServer;
  PersistenceManager& _persistenceManager;
  LoginManager& _loginManager;
  GameLoadManager& _gameLoadManager;
  IPopupController& _popupController;
  PushNotificationManager& _pushNotificationManager;
  bool _isAnswerLost = false;  // of any attempt
};

#pragma once
#include "engine/core/run/event.h"

// Tells once that the scene has started: everything is there, and the player sees it.
//
//   container.Get<StartableManager>().OnGameStarted.Add<&LiveStreamPowerLevelManager::GameStarted>(*this);
class StartableManager : public Tracked {
 public:
  Event<> OnGameStarted;  // later listeners aren't told

  void TriggerGameStart() {
    OnGameStarted();
    _gameStarted = true;
  }
  bool IsGameStarted() const { return _gameStarted; }

 private:
  bool _gameStarted = false;
};

#pragma once
#include "engine/core/run/container.h"

class GameServerData;
class PersistenceManager;
struct ApplicationSettings;

// The save loop. While it runs, a queued change is saved a few seconds after the last save, and the game is
// saved every half minute in any case; the build's settings hold the times.
class PersistenceLooper : public Tracked {
 public:
  explicit PersistenceLooper(Container& container);

 private:
  void HandleOnSavingStarted();
  void HandleApplicationLowMemory();
  void LateUpdate();
  void PerformSave();

  PersistenceManager& _persistenceManager;
  GameServerData& _gameServerData;
  const ApplicationSettings& _applicationSettings;
  float _saveTimer = 0;        // until a queued change may be saved
  float _forcedSaveTimer = 0;  // until the game is saved in any case: at once in the first loop
};

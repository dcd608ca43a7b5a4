#pragma once
#include "engine/core/run/container.h"
#include "engine/core/values/date_time.h"

class ConstantsManager;
class GameRuntimeManager;
class GameServerData;
class TimeManager;

// Keeps the time at which each dog may greet the player again, and the short while after the player's return in which
// they may. When that is over it clears their requests. It raises none: no dog greets by itself.
class DogGreetingManager : public Tracked, public IDisposable {
 public:
  explicit DogGreetingManager(Container& container);

  void Tick();
  void Dispose() override;

  void CheckForGreetings();
  void ClearGreetings();
  DateTime GetNextGreetingTime() const;

 private:
  void OnDataLoaded();
  void HandleFocusChange(bool isFocused);

  GameRuntimeManager& _gameRuntimeManager;
  GameServerData& _gameServerData;
  const TimeManager& _timeManager;
  const ConstantsManager& _constantsManager;

  bool _isDataLoaded = false, _greetingsEnabled = false;
  float _greetingTimer = 0, _greetingEndTime = 0;  // seconds
};

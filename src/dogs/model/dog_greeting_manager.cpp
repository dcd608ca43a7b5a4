/*
 * Opens a timed greeting window when the player comes back and at least one dog's cooldown has run
 * out. Data loading and regained focus both lead to CheckForGreetings; Tick then counts the window
 * down and clears the requests once at its end. Losing focus restarts every active dog's cooldown.
 */
#include "dogs/model/dog_greeting_manager.h"

#include "app/state/game_server_data.h"
#include "app/time/game_runtime_manager.h"
#include "app/time/time_manager.h"
#include "content/tables/constants_manager.h"
#include "engine/core/run/clock.h"

DogGreetingManager::DogGreetingManager(Container& container)
    : _gameRuntimeManager(container.Get<GameRuntimeManager>()),
      _gameServerData(container.Get<GameServerData>()),
      _timeManager(container.Get<TimeManager>()),
      _constantsManager(container.Get<ConstantsManager>()) {
  _gameRuntimeManager.OnAppFocusChange.Add<&DogGreetingManager::HandleFocusChange>(*this);
  _gameServerData.OnDataLoaded.Add<&DogGreetingManager::OnDataLoaded>(*this);
}

void DogGreetingManager::OnDataLoaded() {
  // Without the first-load token the flag stays unset, and CheckForGreetings does nothing, even on
  // regained focus.
  if (!_gameRuntimeManager.GetFirstLoadToken()) return;
  _isDataLoaded = true;
  CheckForGreetings();
}

void DogGreetingManager::HandleFocusChange(bool isFocused) {
  if (isFocused) return CheckForGreetings();
  for (const auto& dog : _gameServerData.DogData.ActiveDogs) dog->NextGreetTime = GetNextGreetingTime();
}

void DogGreetingManager::CheckForGreetings() {
  if (!_isDataLoaded) return;
  const DateTime now = _timeManager.GetTime(), next = GetNextGreetingTime();
  for (const auto& dog : _gameServerData.DogData.ActiveDogs) {
    // The time must be strictly past. With a cooldown of 60 seconds, a player who leaves at second
    // 100 finds the dogs not due at 160, but due at 161.
    if (now <= dog->NextGreetTime.DateTime()) continue;
    dog->NextGreetTime = next;
    _greetingsEnabled = true;
  }
  // Also passes when an earlier window is still open, which then starts afresh even if no dog was
  // due this time.
  if (!_greetingsEnabled) return;
  _greetingTimer = 0;
  _greetingEndTime = _constantsManager.Game.GreetingWaitTime;
}

void DogGreetingManager::Tick() {
  if (!_greetingsEnabled) return;
  _greetingTimer += Clock::Delta();
  if (_greetingTimer <= _greetingEndTime) return;
  _greetingsEnabled = false;
  ClearGreetings();
}

void DogGreetingManager::ClearGreetings() {
  for (const auto& dog : _gameServerData.DogData.ActiveDogs) dog->GreetingInteractionRequested = false;
}

DateTime DogGreetingManager::GetNextGreetingTime() const {
  return _timeManager.GetTime() + TimeSpan::FromSeconds(_constantsManager.Game.GreetingCooldown);
}

void DogGreetingManager::Dispose() { Log::Plain("Disposing DogGreetingManager"); }

/*
 * Decides when the running game is saved. While the save loop is on, LateUpdate counts down one
 * timer that holds back queued changes and another that saves without any change. PerformSave
 * winds up both and leaves the saving to PersistenceManager.
 */
#include "app/state/persistence_looper.h"

#include "app/settings/application_settings.h"
#include "app/state/game_server_data.h"
#include "app/state/persistence_manager.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/run/clock.h"
#include "engine/core/run/frame.h"
#include "engine/outside/device.h"

PersistenceLooper::PersistenceLooper(Container& container)
    : _persistenceManager(container.Get<PersistenceManager>()),
      _gameServerData(container.Get<GameServerData>()),
      _applicationSettings(container.Get<ApplicationSettings>()) {
  _persistenceManager.OnSavingStarted.Add<&PersistenceLooper::HandleOnSavingStarted>(*this);
  Device::Current().OnLowMemory.Add<&PersistenceLooper::HandleApplicationLowMemory>(*this);
  Frame::Add(Step::LateUpdate, *this, [this] { LateUpdate(); });
}

// The forced timer isn't touched: after a restart of the loop it goes on from where it stood.
void PersistenceLooper::HandleOnSavingStarted() { _saveTimer = _applicationSettings.MaxSaveFrequency; }

void PersistenceLooper::LateUpdate() {
  if (!_persistenceManager.IsSavingStarted()) return;
  _saveTimer -= Clock::Delta();
  _forcedSaveTimer -= Clock::Delta();
  // With a MaxSaveFrequency of 5, a change queued 2 seconds after a save waits 3 more; one queued
  // after 8 seconds finds the timer below zero and goes with the next LateUpdate.
  if (_forcedSaveTimer <= 0 || (_gameServerData.SaveQueued && _saveTimer <= 0)) PerformSave();
}

void PersistenceLooper::PerformSave() {
  if (_applicationSettings.VerboseDebugLogging())
    Log::Plain(Format("Saving because {0} to user {1}",
                      {_gameServerData.SaveQueued ? "Queued" : "Timer", _persistenceManager.UserID()}));
  _saveTimer = _applicationSettings.MaxSaveFrequency;
  _forcedSaveTimer = _applicationSettings.MinSaveFrequency;
  _persistenceManager.SaveGame();
  // Cleared after SaveGame, because a handler of OnPreSave may queue a change that this save
  // already contains.
  _gameServerData.SaveQueued = false;
}

void PersistenceLooper::HandleApplicationLowMemory() {
  if (!_persistenceManager.IsSavingStarted())
    return Log::Plain("Low memory warning recieved, but not saving because game hasn't started");
  Log::Plain("Low memory warning recieved, forcing save");
  PerformSave();
}

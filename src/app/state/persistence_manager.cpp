/*
 * Loads and saves the game through the platform server or a local file, as the build's settings
 * say. A load ends in TakeGame, which replaces the content of the shared GameServerData; a save
 * passes PrepareSave, then is written or sent as one JSON text. Replies arrive later, so loads and
 * saves carry numbers by which outdated ones are told apart. DataValid links both directions:
 * while it is false, PrepareSave refuses, and a game that isn't properly loaded can't replace the
 * stored one.
 */
#include "app/state/persistence_manager.h"

#include <algorithm>
#include <filesystem>

#include "app/settings/application_settings.h"
#include "app/state/game_server_data.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/run/clock.h"
#include "engine/outside/disk_room.h"
#include "engine/outside/files.h"
#include "platform/accounts/player_account_manager.h"
#include "platform/platform_server.h"
#include "platform/settings/platform_settings_manager.h"

PersistenceManager::PersistenceManager(Container& container)
    : _gameServerData(container.Get<GameServerData>()),
      _playerAccountManager(container.Get<PlayerAccountManager>()),
      _platformServer(container.Get<PlatformServer>()),
      _applicationSettings(container.Get<ApplicationSettings>()),
      _platformSettingsManager(container.Get<PlatformSettingsManager>()),
      _lastSaveTime(Clock::UnscaledTime()) {
  _platformServer.Subscribe(*this);
}

std::string PersistenceManager::SavePath() { return Files::DataFolder() + "/WorldInstance.json"; }

uint32_t PersistenceManager::UserID() const {
  const auto userGame = _playerAccountManager.UserGameData();
  return userGame ? userGame->id : 0;
}

// Loading

void PersistenceManager::LoadGame(Callback<> onUserDataLoadSuccessful) {
  _saving = _saveQueued = false;  // a save that failed before a restart holds up no later one
  if (!_applicationSettings.SaveLocally) return LoadRemoteGame(onUserDataLoadSuccessful);
  LoadOrCreateLocalGame();
  onUserDataLoadSuccessful();
}

void PersistenceManager::LoadRemoteGame(const Callback<>& onLoaded) {
  Log::Plain("Loading Game Data from Remote server");
  // An answer that comes after a restart or a login is somebody else's.
  const auto isCurrent = [this, load = ++_lastLoad, token = _platformServer.AccessToken] {
    // A second load raises _lastLoad from 1 to 2, so the reply to the first, which holds 1, is
    // dropped without calling onLoaded. The token also rules out a reply when the account changed
    // without a new load.
    return load == _lastLoad && token == _platformServer.AccessToken;
  };
  _platformServer.GetUser({*this, [=, this](const UserData& reply) {
                             if (isCurrent()) HandleUserDataResult(reply, onLoaded);
                           }});
}

void PersistenceManager::HandleUserDataResult(const UserData& reply, const Callback<>& onLoaded) {
  using namespace Constants;
  Log::Plain("HandleGetUserDataResult");
  const UserGame& userGame = reply.userGame;
  const bool isRefused = reply.HasErrors({ERROR_RELOAD, OFFLINE_OK, OFFLINE_NOPE}) || reply.user.maintenance ||
                         userGame.maintenance || userGame.id == 0 || userGame.reset;
  // The order matters: a refused reply never reaches TakeRemoteGame, so the game in memory stays
  // as it was.
  if (isRefused || !TakeRemoteGame(reply)) {
    Log::Plain(Format("Got Errors: HasErrors({0}), maint:{1}, ID=0{2}, Reset:{3} ",
                      {reply.HasErrors(true), reply.user.maintenance, userGame.id, userGame.reset}));
    if (!reply.errors.empty()) Log::Plain("errors:" + reply.ErrorText());
    return OnErrorDuringLoad({reply, onLoaded});
  }
  const Maybe<UserGame> known = _playerAccountManager.UserGameData();
  // Worked out before the account's record is replaced below. A known level of 7 with an empty
  // reply is a lost game; level 0 with the same reply is just a new one.
  const bool isLost = known && known->Public.level > 0 && reply.userGameBucketsJson == "{}";  // played, and empty
  if (auto& account = _playerAccountManager.AccountInformation) account->GameUserData = userGame;
  OnGameUserIDChanged();
  // The handler receives onLoaded and has to call it for the loading to go on.
  if (isLost && OnGameLost) return OnGameLost(onLoaded);
  onLoaded();
}

// Turns an unreadable game into false, so that it takes the same error path as a refused reply.
bool PersistenceManager::TakeRemoteGame(const UserData& reply) {
  try {
    TakeGame(reply.userGameBucketsJson);
    Log::Plain(
        Format("PostDataLoad found {0} dogs for {1}", {_gameServerData.DogData.ActiveDogs.Count(), reply.userGame.id}));
    return true;
  } catch (const InvalidDataError& error) {
    Log::Error(std::string("The server's game can't be read: ") + error.what());
    return false;
  }
}

void PersistenceManager::LoadOrCreateLocalGame() {
  // A save may still be on its way to this file, and reading before it ends could miss it.
  _writer.Finish();
  try {
    if (const auto json = Files::Read(SavePath())) {
      TakeGame(*json);
      // The flag is also read from the text, so it is set again after a load that succeeded.
      _gameServerData.DataValid = true;
    } else {
      Log::Plain("WorldInstance.json data file doesn't exist: " + SavePath() + ". Creating empty world data.");
      _gameServerData.ResetState();
    }
  } catch (const std::exception& error) {
    Log::Error(std::string("Failed to Load or Create ") + error.what());
    _gameServerData.ResetState();
    // If the file can't be moved, the flag stays false and PrepareSave refuses, so the new game
    // doesn't overwrite the old file.
    _gameServerData.DataValid = PutFileAside();
  }
}

void PersistenceManager::TakeGame(std::string_view json) {
  _gameServerData.ReplaceBy(json);
  // The mark is part of the text, so it is known only after the whole game has been taken; the
  // reset then drops that game and the mark with it.
  if (_gameServerData.ShouldResetStateOnLoad) {
    Log::Plain("Save file is marked for reset. Creating empty world data.");
    _gameServerData.ResetState();
  }
  // Version 14 is logged, 15 isn't. Nothing is converted here: what an older text lacks keeps the
  // defaults that ReplaceBy set.
  if (_gameServerData.SaveVersion < GameServerData::SAVE_VERSION_SPEC)
    Log::Warning(Format("Loaded data version ({0}) less than required version ({1}), migrating save to new version",
                        {_gameServerData.SaveVersion, GameServerData::SAVE_VERSION_SPEC}));
}

bool PersistenceManager::PutFileAside() {
  // The time in the name keeps files apart that were put aside in different seconds.
  const std::string aside = SavePath() + "." + DateTime::UtcNow().ToString("yyyyMMdd-HHmmss");
  std::error_code error;
  // The overload with an error code doesn't throw, which matters because the caller is already
  // handling an exception.
  std::filesystem::rename(SavePath(), aside, error);
  if (error) Log::Error("It can't be put aside, so nothing is saved: " + error.message());
  return !error;
}

// Saving

void PersistenceManager::SaveGame() {
  if (SaveDisabled()) return;
  // With a save begun at second 100, a request at 110 is only noted, while one at 116 gives the
  // old save up and starts another.
  if (_saving && Clock::RealTime() - _lastSaveStartTime <= SAVE_TIMEOUT_TIME) {
    _saveQueued = true;
    return;
  }
  _saving = true;
  _saveQueued = false;
  _lastSaveStartTime = Clock::RealTime();
  // The number keeps a late answer from ending a newer save: save 1 finds _lastSave at 2 and
  // leaves _saving alone. After an error that is reported through OnErrorDuringSave, this callback
  // runs only if the receiver calls it; otherwise the timeout frees the way.
  SaveGame({*this, [this, save = ++_lastSave] {
              if (save != _lastSave) return;  // it was given up
              _saving = false;
              // The note is cleared before the call, so requests that come during the next save
              // are noted afresh.
              if (std::exchange(_saveQueued, false)) SaveGame();
            }});
}

void PersistenceManager::SaveGame(Callback<> onUserDataSaveSuccessful) {
  if (SaveDisabled()) return;
  if (!PrepareSave()) {
    // The callback won't run, so the marks are cleared here; otherwise later requests would wait
    // for the timeout.
    _saving = _saveQueued = false;
  } else if (_applicationSettings.SaveLocally) {
    SaveLocalGame(std::move(onUserDataSaveSuccessful));
  } else {
    SaveRemoteGame(onUserDataSaveSuccessful);
  }
}

bool PersistenceManager::PrepareSave() {
  const double now = Clock::UnscaledTime();
  // Adds the time since the last call and moves the mark in one step: from 100 to 130 adds 30, and
  // the next call counts from 130. This comes before the checks, so time also counts when the save
  // is refused.
  _gameServerData.GameplayData.TotalPlayTimeSeconds += static_cast<float>(now - std::exchange(_lastSaveTime, now));
  // Raised before the game is turned into JSON, so what the handlers write is in this save. Their
  // errors are logged and don't stop it.
  OnPreSave.RaiseAll([](const std::exception_ptr& error, std::string_view handler) {
    try {
      std::rethrow_exception(error);
    } catch (const std::exception& thrown) {
      Log::Error(Format("Error in the handler {0}: {1}", {handler, thrown.what()}));
    }
  });
  if (!_playerAccountManager.UserGameData()) {
    Log::Warning("Attempt to save when not logged in");
    return false;
  }
  if (!_gameServerData.DataValid) Log::Warning("Data invalid, save disabled!");
  return _gameServerData.DataValid;
}

void PersistenceManager::SaveLocalGame(Callback<> onSaved) {
  const auto finish = [this, onSaved = std::move(onSaved)](bool isWritten) {
    if (isWritten) Log::Plain("Saved state to " + SavePath());
    // Only a lack of disk space is reported. After another failure, which the writer has logged,
    // onSaved still runs, so that _saving is cleared and a later save can try again.
    if (!isWritten && !DiskRoom::IsLeft()) return OnErrorDuringSave({{}, onSaved});
    onSaved();
  };
  // The text is made here, before the job starts, so changes to the game during the write don't
  // mix with it.
  _writer.Write(SavePath(), _gameServerData.ToJson(), Callback<bool>(*this, finish));
}

void PersistenceManager::SaveRemoteGame(const Callback<>& onSaved) {
  // Replaces the whole public part, so a field that isn't named here falls back to its default.
  _playerAccountManager.UserGameData()->Public = {.PlayerName = _gameServerData.ProfileData.PlayerName,
                                                  .level = _gameServerData.SanctuaryData.Level,
                                                  .GameBuild = _applicationSettings.BuildNumber()};
  SaveUserGame(onSaved);
}

void PersistenceManager::SaveUserGame(Callback<> onUserDataSaveSuccessful) {
  // The account must have a game. PrepareSave has checked this for calls that come through
  // SaveGame; a direct caller has to see to it, and also passes by OnPreSave and the save
  // blockers.
  UserGame& userGame = *_playerAccountManager.UserGameData();
  if (userGame.id == 0) Log::Plain("PersistenceManager: SaveRemoteGame Attempted to save userGame with id 0");
  _platformServer.SaveUser(userGame, _gameServerData.ToJson(), {*this, [=, this](const UserData& reply) {
                                                                  HandleSaveUserResult(reply, onUserDataSaveSuccessful);
                                                                }});
}

void PersistenceManager::HandleSaveUserResult(const UserData& reply, const Callback<>& onSaved) {
  if (HasFailed(reply)) {
    // The server has the game, and only its answer is unreadable. Without any answer it may not have it.
    if (reply.IsSuccessStatusCode && reply.Has(Constants::ERROR_DESERIALISING_ON_RESUME)) {
      Log::Warning("Error deserialising returned JSON encountered");
      return onSaved();
    }
    Log::Plain(Format("HandleSaveUserResult - Error on save : {0} errors", {reply.errors.size()}));
    if (reply.Has(Constants::ERROR_RELOAD)) _gameServerData.ExpectLoad();  // nothing of this one is saved any more
    return OnErrorDuringSave({reply, onSaved});
  }
  TakeSavedRecord(reply.userGame);
  onSaved();
}

bool PersistenceManager::HasFailed(const UserData& reply) const {
  // Versions are compared only when both sides are known: a reply with 0 passes, while 12 against
  // 11 in the settings counts as a failure, even if the reply has no errors.
  const bool isOtherVersion = reply.serverVersion > 0 && _platformSettingsManager.Data &&
                              _platformSettingsManager.ServerVersionHasValue() &&
                              reply.serverVersion != _platformSettingsManager.ServerVersion();
  return reply.HasErrors(true) || reply.user.maintenance || reply.userGame.maintenance || reply.userGame.reset ||
         isOtherVersion;
}

void PersistenceManager::TakeSavedRecord(const UserGame& saved) {
  const auto current = _playerAccountManager.UserGameData();
  // With 8 in memory, a reply with 7 is ignored, while another 8 is taken.
  if (!current || saved.save_seq < current->save_seq) return;  // a later save is under way
  if (saved.id == 0) return Log::Warning("Trying to overwrite local account information with id == 0");
  const bool allowsDataSharing = current->allow_data_sharing;  // the player may have chosen since the save left
  *current = saved;
  current->allow_data_sharing = allowsDataSharing;
}

// Only asks the server; neither the game in memory nor the local file is changed here.
void PersistenceManager::EraseData(Callback<> onDataErasedSuccessful, Callback<const JsonData&> onDataErasedFailed) {
  _platformServer.EraseAccountData({*this, [=](const JsonData& reply) {
                                      reply.HasErrors() ? onDataErasedFailed(reply) : onDataErasedSuccessful();
                                    }});
}

// When to save

void PersistenceManager::StartSaveLoop() {
  // Listeners hear of a stop before each start, even when the loop wasn't running.
  StopSaveLoop();
  // Set before the event, so handlers already see the loop as started.
  _isSavingStarted = true;
  OnSavingStarted();
}

void PersistenceManager::StopSaveLoop() {
  _isSavingStarted = false;
  OnSavingStopped();
}

void PersistenceManager::DisableSave(const Tracked& caller) {
  // Removes an earlier entry first, so a caller is listed once and a single EnableSave undoes
  // repeated calls, unlike the counted GameData::PauseSaving.
  EnableSave(caller);
  _saveBlockers.emplace_back(&caller);
}

void PersistenceManager::EnableSave(const Tracked& caller) {
  // Also clears out callers that no longer exist. That test has to come first, since an empty
  // handle must not be dereferenced.
  std::erase_if(_saveBlockers, [&](const auto& blocker) { return !blocker || &*blocker == &caller; });
}

bool PersistenceManager::SaveDisabled() const {
  // A caller that was destroyed without enabling saves again leaves an empty handle, which doesn't
  // count.
  return std::ranges::any_of(_saveBlockers, [](const auto& blocker) { return static_cast<bool>(blocker); });
}

void PersistenceManager::GoOnline() {
  Log::Plain("Going online!");
  // Without an account's game PrepareSave would refuse anyway, but only after raising OnPreSave.
  if (_playerAccountManager.UserGameData()) SaveGame();
}

void PersistenceManager::GoOffline() { Log::Plain("Going offline!"); }

void PersistenceManager::ForceOffline() { _platformServer.GoOffline(); }

#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "app/state/file_writer.h"
#include "app/state/persistence_error_event_args.h"
#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "platform/offline/i_offline_subscribable.h"

class GameServerData;
class PlatformServer;
class PlatformSettingsManager;
class PlayerAccountManager;
struct ApplicationSettings;
struct JsonData;

// Moves the saved game between memory and the platform server, or the file "WorldInstance.json" when the
// build saves locally. Features don't call it: they queue their changes (GameServerData::SaveState), and
// the save loop sends them.
class PersistenceManager : public Tracked, public IOfflineSubscribable {
 public:
  static constexpr double SAVE_TIMEOUT_TIME = 15;  // seconds, after which a save without an answer counts as over

  explicit PersistenceManager(Container& container);

  // Replaces the game in memory once the other is there and whole. A local file that can't be read is put
  // aside, and a new game begins.
  void LoadGame(Callback<> onUserDataLoadSuccessful);

  // Requests meet in one save: while one is under way, all others together become the next.
  void SaveGame();
  void SaveGame(Callback<> onUserDataSaveSuccessful);  // at once, and to this device first
  void SaveUserGame(Callback<> onUserDataSaveSuccessful = {});
  void EraseData(Callback<> onDataErasedSuccessful, Callback<const JsonData&> onDataErasedFailed);

  void StartSaveLoop();
  void StopSaveLoop();
  bool IsSavingStarted() const { return _isSavingStarted; }

  // Nothing is saved as long as one of these callers lives and hasn't enabled it again.
  void DisableSave(const Tracked& caller);
  void EnableSave(const Tracked& caller);
  bool SaveDisabled() const;

  uint32_t UserID() const;  // of the account's game; 0 without one
  static std::string SavePath();

  void GoOnline() override;
  void GoOffline() override;
  void ForceOffline();

  Event<const PersistenceErrorEventArgs&> OnErrorDuringLoad, OnErrorDuringSave;
  Event<const Callback<>&> OnGameLost;  // nobody has the played game any more; a new one begins with the call
  Event<> OnPreSave;                    // the last moment to write something into the saved game
  Event<> OnGameUserIDChanged;
  Event<> OnSavingStarted, OnSavingStopped;

 private:
  void LoadRemoteGame(const Callback<>& onLoaded);
  void HandleUserDataResult(const UserData& reply, const Callback<>& onLoaded);
  bool TakeRemoteGame(const UserData& reply);
  void LoadOrCreateLocalGame();
  void TakeGame(std::string_view json);
  bool PutFileAside();

  bool PrepareSave();
  void SaveLocalGame(Callback<> onSaved);
  void SaveRemoteGame(const Callback<>& onSaved);
  void HandleSaveUserResult(const UserData& reply, const Callback<>& onSaved);
  bool HasFailed(const UserData& reply) const;
  void TakeSavedRecord(const UserGame& saved);

  GameServerData& _gameServerData;
  PlayerAccountManager& _playerAccountManager;
  PlatformServer& _platformServer;
  const ApplicationSettings& _applicationSettings;
  const PlatformSettingsManager& _platformSettingsManager;

  std::vector<Handle<const Tracked>> _saveBlockers;
  bool _saving = false, _saveQueued = false, _isSavingStarted = false;
  double _lastSaveStartTime = 0, _lastSaveTime;
  uint32_t _lastSave = 0, _lastLoad = 0;  // numbers, by which answers to older ones are known
  FileWriter _writer;
};

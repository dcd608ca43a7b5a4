/*
 * Keeps one described object in step with its JSON file. LoadState fills the object and tells
 * listeners; SaveState only marks a change, and SaveStateQueued later hands the text to the
 * writer, once loading is complete, no pause is open and the writer is idle.
 */
#include "app/state/game_data.h"

#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/run/clock.h"
#include "engine/outside/files.h"

std::string GameData::ToJson() const {
  // dynamic_cast to void gives the address of the most derived object, which is what the
  // description from GetType() is for.
  return WriteJson(dynamic_cast<const void*>(this), GetType(), PrettyPrintJson ? JsonForm::Indented : JsonForm::Stored);
}

void GameData::FromJson(std::string_view json) {
  ReadJson(json, dynamic_cast<void*>(this), GetType());
  _isLoaded = DataValid;
}

std::string GameData::SavePath() const { return Files::DataFolder() + "/" + std::string(_fileName); }

bool GameData::LoadState() {
  if (!_isLoaded) {
    _loadComplete = false;
    try {
      if (const auto json = Files::Read(SavePath())) {
        Log::Plain("Loading saved data from " + SavePath());
        FromJson(*json);
      } else {
        Log::Plain("Data file doesn't exist: " + SavePath());
        // Without a file, an object that was valid counts as loaded; one that was awaiting a load
        // becomes valid, but the next call looks for the file again.
        _isLoaded = std::exchange(DataValid, true);
      }
    } catch (const std::exception& error) {
      Log::Error(std::string("Failed to load state: ") + error.what());
      return false;
    }
  }
  OnDataLoaded();
  return DataValid;
}

void GameData::SaveState(bool forceImmediate) {
  SaveQueued = true;
  if (!forceImmediate) return;
  // SaveStateQueued skips its work while the writer is busy, so the earlier write must end first.
  _writer.Finish();
  _retryTime = 0;
  SaveStateQueued();
  _writer.Finish();
}

bool GameData::SaveStateQueued() {
  if (Clock::RealTime() < _retryTime) return false;
  if (!SaveQueued || _pauseLevels > 0 || !_loadComplete || !_writer.IsIdle()) return true;
  // Part of the JSON, so it is set before ToJson().
  DataValid = true;
  // Cleared before the write, so that a change made meanwhile, or a failure, can queue the next
  // one.
  SaveQueued = false;
  _writer.Write(SavePath(), ToJson(), [this](bool isWritten) {
    if (isWritten) return;
    SaveQueued = true;
    _retryTime = Clock::RealTime() + 1;
  });
  return true;
}

void GameData::PauseSaving(bool isPaused) {
  _pauseLevels += isPaused ? 1 : -1;
  Log::Plain(Format("Pause Saving = {0} ({1})", {isPaused, _pauseLevels}));
}

void GameData::ResetState() {
  DeleteState();
  GenerateDefaultState();
  DataValid = true;
}

void GameData::DeleteState() {
  _writer.Finish();
  if (Files::Delete(SavePath())) _isLoaded = false;
}

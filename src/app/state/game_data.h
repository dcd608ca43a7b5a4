#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "app/state/file_writer.h"
#include "engine/core/data/described.h"
#include "engine/core/run/event.h"

// What the game stores as one JSON text: the saved game and the device's settings. Whoever changes
// something calls SaveState(false), as often as it likes. The settings then go to their file at the end of
// the frame, or at once with SaveState(true); the game always goes with the next turn of the save loop.
class GameData : public Tracked {
 public:
  virtual ~GameData() = default;

  bool DataValid = true;  // fit to be saved
  bool SaveQueued = false;
  bool PrettyPrintJson = false;

  virtual void SaveState(bool forceImmediate);
  virtual void PostDeserialise() {}
  virtual void GenerateDefaultState() = 0;
  virtual void ResetState();

  std::string ToJson() const;
  void FromJson(std::string_view json);  // over what is there; throws InvalidDataError, and changes nothing then

  // The object's own file.
  std::string SavePath() const;
  bool LoadState();                                 // reads it once; false when it can't be read
  bool SaveStateQueued();                           // false while it can't be written; that is tried every second
  void SetLoadComplete() { _loadComplete = true; }  // until then nothing is written
  void PauseSaving(bool isPaused);                  // counted
  void DeleteState();

  Event<> OnDataLoaded;

 protected:
  explicit GameData(std::string_view fileName) : _fileName(fileName) {}
  void CountAsLoaded() { _isLoaded = DataValid = true; }  // the file isn't read again

 private:
  virtual const Type& GetType() const = 0;

  std::string_view _fileName;
  int32_t _pauseLevels = 0;
  bool _isLoaded = false, _loadComplete = false;
  double _retryTime = 0;  // after a failure
  FileWriter _writer;
  DESCRIBE(DataValid)
};

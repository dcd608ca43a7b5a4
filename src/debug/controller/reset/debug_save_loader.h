#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/data/described.h"
#include "engine/core/run/container.h"

struct SaveFile {
  std::string Name;
  std::string Json;   // a whole game
  std::string Event;  // "BakeOff" if it is in the middle of that: it is then loaded into the calendar's present run
  DESCRIBE(Name, Json, Event)
};

// The games that come with the program for testers; tools/tester-saves makes them.
//
//   if (const auto loader = container.Find<DebugSaveLoader>()) loader->LoadSave("Level 5");
class DebugSaveLoader : public Tracked {
 public:
  DebugSaveLoader(Container& container, std::vector<SaveFile> saveFiles)
      : _container(container), _saveFiles(std::move(saveFiles)) {}

  std::vector<std::string> GetSaves() const;
  void LoadSave(std::string_view saveName);   // takes the place of the player's game, is saved, and the program quits
  void SaveCurrent(std::string_view name) {}  // a running game can't add to what is packed with it

 private:
  std::string MoveIntoPresentRun(const SaveFile& save) const;

  Container& _container;
  std::vector<SaveFile> _saveFiles;
};

#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/container.h"
#include "engine/core/described.h"

struct SaveFile {
  std::string Name;
  std::string Json;  // a whole game
  DESCRIBE(Name, Json)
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
  Container& _container;
  std::vector<SaveFile> _saveFiles;
};

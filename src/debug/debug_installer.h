#pragma once
#include <vector>

#include "debug/controller/reset/debug_save_loader.h"
#include "engine/core/run/container.h"

// The testers' saves, from settings/tester_saves.json. Where it isn't installed there is no DebugSaveLoader.
struct DebugInstaller {
  std::vector<SaveFile> SaveFiles;  // each Json names a file that comes with the program
  DESCRIBE(SaveFiles)

  static void Install(Container& scene);
};

// For the composition roots.
void AddDebugComponents();
void InstallDebugServices(Container& app);
void InstallDebugSharedControllers(Container& scene);
void InstallDebugControllers(Container& sanctuary);

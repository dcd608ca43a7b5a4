#include "debug/controller/reset/debug_save_loader.h"

#include "app/settings/application_settings.h"
#include "debug/controller/reset/game_replacer.h"
#include "engine/core/errors.h"
#include "engine/core/log.h"
#include "engine/core/text.h"

std::vector<std::string> DebugSaveLoader::GetSaves() const {
  std::vector<std::string> names;
  for (const SaveFile& save : _saveFiles) names.push_back(save.Name);
  return names;
}

void DebugSaveLoader::LoadSave(std::string_view saveName) {
  if (!_container.Get<ApplicationSettings>().EnableDeveloperFeatures) return Log::Warning("Dev tools disabled");
  const auto save = std::ranges::find(_saveFiles, saveName, &SaveFile::Name);
  if (save == _saveFiles.end()) return Log::Error(Format("Save not found with name '{0}'", {saveName}));
  try {
    _container.Get<GameReplacer>().Load(_container, save->Json, GameReplacer::Then::Quit);
  } catch (const InvalidDataError& error) {
    Log::Error(Format("The save '{0}' can't be read: {1}", {saveName, error.what()}));
  }
}

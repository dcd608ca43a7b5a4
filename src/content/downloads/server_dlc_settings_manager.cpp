/*
 * Finds the "CORE" row, first in the local settings text if the build has one, otherwise in the
 * downloaded file, and keeps a copy in _data. Each HandleGameLoadComplete that ends with a row
 * raises OnLoadingComplete, also when the row was already there from an earlier call.
 */
#include "content/downloads/server_dlc_settings_manager.h"

#include <algorithm>

#include "engine/core/log/log.h"

namespace {

constexpr std::string_view FileName = "ServerDLCSettings.json";

struct SettingsTable {
  std::vector<ServerDLCSettings> Rows;
  DESCRIBE_AS("_items", Rows)
};

}  // namespace

ServerDLCSettingsManager::ServerDLCSettingsManager(Container& container)
    : _settings(container.Get<DLCSettings>()), _dataManager(container.Get<DLCDataManager>()) {}

bool ServerDLCSettingsManager::HasSettings() const {
  // Only asks whether a source exists; a file that deciphers counts even if it has no "CORE" row.
  return _data || _settings.LocalServerDLCSettingsJSON || _dataManager.LoadAndDecrypt(FileName);
}

void ServerDLCSettingsManager::HandleGameLoadComplete() {
  if (_settings.LocalServerDLCSettingsJSON) LoadRawData(*_settings.LocalServerDLCSettingsJSON);
  // Once there is a row, the downloaded file isn't read again.
  if (_data || LoadDataFromDLC()) OnLoadingComplete();
}

void ServerDLCSettingsManager::LoadRawData(std::string_view rawData) {
  const auto table = JsonDataUtility::JsonToData<SettingsTable>(rawData);
  // An unreadable or empty table leaves the present row alone, while one that has rows but no
  // "CORE" clears it.
  if (!table || table->Rows.empty()) return;
  const auto core = std::ranges::find(table->Rows, "CORE", &ServerDLCSettings::ID);
  _data = core == table->Rows.end() ? std::nullopt : std::optional(*core);
}

bool ServerDLCSettingsManager::LoadDataFromDLC() {
  const auto text = _dataManager.LoadAndDecrypt(FileName);
  if (!text || text->empty()) {
    Log::Warning("Server DLC Settings missing data");
    return false;
  }
  LoadRawData(*text);
  if (!_data) Log::Error("ServerDLCSettings: Invalid Server DLC data");
  // Called only while _data is empty, so a row here can only come from this file.
  return _data.has_value();
}

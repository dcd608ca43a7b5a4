#pragma once
#include <optional>
#include <string_view>

#include "content/downloads/dlc_data_manager.h"
#include "content/downloads/dlc_settings.h"
#include "content/tables/database_record.h"
#include "engine/core/run/container.h"
#include "engine/core/run/event.h"

// What the content server says about the content as a whole: the row "CORE" of its settings file.
struct ServerDLCSettings : DatabaseRecord {
  DESCRIBE_MORE(DatabaseRecord)
};

class ServerDLCSettingsManager : public Tracked {
 public:
  explicit ServerDLCSettingsManager(Container& container);

  bool HasSettings() const;       // not on a first start, until the download
  void HandleGameLoadComplete();  // at the end of each scene's start
  const std::optional<ServerDLCSettings>& Data() const { return _data; }

  Event<> OnLoadingComplete;  // only when there are settings

 private:
  void LoadRawData(std::string_view rawData);
  bool LoadDataFromDLC();

  DLCSettings _settings;
  DLCDataManager& _dataManager;
  std::optional<ServerDLCSettings> _data;
};

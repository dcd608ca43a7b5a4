#pragma once
#include <cstdint>
#include <optional>
#include <string>

// What the build's settings say about downloaded content.
struct DLCSettings {
  int32_t BuildNumber = 0;
  bool UseStreamingAssetsDLC = true;    // the bundles that came with the program, not the content server's
  std::string DefaultManifestURL = {};  // for want of an address in the remote settings; may hold [BUILD_TARGET]

  bool CanUseOfflineDLC = true;  // without network, make do with the data files that are here
  int32_t TimeoutMilliseconds = 30'000;
  int32_t DownloadRetriesPerFile = 3;

  std::optional<std::string> LocalServerDLCSettingsJSON = {};  // instead of the downloaded file
};

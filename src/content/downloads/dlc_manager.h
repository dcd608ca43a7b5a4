#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "content/bundles/asset_bundle_manager.h"
#include "content/downloads/dlc_settings.h"
#include "platform/settings/platform_settings_manager.h"

// Decides where the manifest of the content bundles comes from: what came with the program, or the
// content server that the remote settings name.
class DLCManager : public Tracked, public IDisposable {
 public:
  static constexpr bool UseLocalDLC = false;  // content is always packed, never an author's loose files

  explicit DLCManager(Container& container);

  // Registers the bundles; none is loaded yet. The answer says whether the manifest could be read.
  void RetrieveManifest(Callback<bool> onComplete);

  std::string DLCURL();                        // of the manifest on the content server
  std::optional<std::string> GetDlcVersion();  // once found, it stays

  void Dispose() override;

  Event<> OnDLCError;  // a bundle failed while the manifest was being fetched

 private:
  void HandleManifestFailure(const std::string& bundleID, const std::string& assetUrl) { OnDLCError(); }

  AssetBundleManager& _assetBundleManager;
  DLCSettings _settings;
  PlatformSettingsManager& _platformSettingsManager;
  std::optional<std::string> _dlcVersion;
  const int32_t _instanceID;  // 1 for the first one of the run; for the log, like the next
  bool _isManifestLoaded = false;
};

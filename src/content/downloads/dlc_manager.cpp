/*
 * Picks the source of the bundle manifest from the settings and has AssetBundleManager register
 * it, passing download failures on through OnDLCError until the answer comes. For the content
 * server the address is put together from the remote settings and a content version. Without a
 * remote address the build's default serves.
 */
#include "content/downloads/dlc_manager.h"

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/log/stack_trace.h"

namespace {

int32_t instanceCounter = 0;

}  // namespace

DLCManager::DLCManager(Container& container)
    : _assetBundleManager(container.Get<AssetBundleManager>()),
      _settings(container.Get<DLCSettings>()),
      _platformSettingsManager(container.Get<PlatformSettingsManager>()),
      _instanceID(++instanceCounter) {}

void DLCManager::RetrieveManifest(Callback<bool> onComplete) {
  Log::Plain(
      Format("DLCManager.RetrieveManifest() Instance:{0} IsManifestLoaded:{1}", {_instanceID, _isManifestLoaded}));
  if (_instanceID > 1 || _isManifestLoaded) Log::Plain("Stack:" + StackTrace::Here());  // who asks again
  // Set when the request starts, whatever comes of it; only the logging above reads it.
  _isManifestLoaded = true;
  // Added before registering begins, so that a failure on the way is passed on.
  _assetBundleManager.OnDownloadFailure.Add<&DLCManager::HandleManifestFailure>(*this);
  const Callback<bool> onRegistered{
      *this, [this, onComplete](bool isRead) {
        // Taken off before the caller is told, so that a retrieval started from onComplete doesn't
        // leave two handlers.
        _assetBundleManager.OnDownloadFailure.Remove<&DLCManager::HandleManifestFailure>(*this);
        onComplete(isRead);
      }};
  if (_settings.UseStreamingAssetsDLC)
    _assetBundleManager.RegisterBundleManifestFromStreamingAssets(false, onRegistered, false);
  else
    _assetBundleManager.RegisterBundleManifestFromUrl(DLCURL(), false, onRegistered, true);
}

std::string DLCManager::DLCURL() {
  std::string address = _platformSettingsManager.Data ? _platformSettingsManager.Data->dlc_url.value_or("") : "";
  if (address.empty()) {
    Log::Warning("Couldn't  find DLC URL. Reverting to hardcoded default");
    return _settings.DefaultManifestURL;
  }
  // From "X/" and version "12" comes "X/12/[BUILD_TARGET]/[BUILD_TARGET]". The default above is
  // returned as it is, with nothing appended.
  if (address.ends_with('/')) address.pop_back();
  address += "/" + GetDlcVersion().value_or("") + "/[BUILD_TARGET]/[BUILD_TARGET]";
  Log::Plain("DLC: " + address);
  return address;
}

std::optional<std::string> DLCManager::GetDlcVersion() {
  // An empty version counts as not found, so the next call asks again.
  if (_dlcVersion.value_or("").empty()) _dlcVersion = _platformSettingsManager.GetDLCVersion(_settings.BuildNumber);
  return _dlcVersion;
}

void DLCManager::Dispose() { Log::Plain(Format("DLCManager is disposed! Instance:{0}", {_instanceID})); }

#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "app/settings/lighting_settings.h"
#include "engine/core/data/described.h"
#include "engine/outside/device.h"
#include "services/model/videos/video_event_args.h"

struct DLCSettings;

// What is decided for a build, in assets/settings/application.json; nothing changes it at run time. Switches
// for developers only count together with EnableDeveloperFeatures.
struct ApplicationSettings {
  static ApplicationSettings Load();

  std::string Version;  // as players read it
  int32_t iosBuildNumber = 23;
  int32_t androidVersionCode = 22;
  int32_t BuildNumber() const { return Device::Current().IsAndroid() ? androidVersionCode : iosBuildNumber; }

  bool EnableDeveloperFeatures = true;
  bool VerboseDebugLogging() const { return _verboseDebugLogging; }
  bool DebugMenuEnabled() const { return EnableDeveloperFeatures && _debugMenuEnabled; }
  bool DevKeyShortcutsEnabled() const { return EnableDeveloperFeatures && _devKeyShortcutsEnabled; }
  bool ShowDetailedErrors() const { return EnableDeveloperFeatures && _showDetailedErrors; }
  bool SimulateIOSBuild = false;
  bool AmazonBuild() const { return _amazonBuild && (EnableDeveloperFeatures || Device::Current().IsAndroid()); }

  std::string ServerURL, StagingServerURL;  // of the platform server
  std::string ServerKey;                    // set for the program's own, and written nowhere
  bool UseStagingServer() const { return EnableDeveloperFeatures && _useStagingServer; }

  bool EnableAchievements = true;
  bool EnableSharing = true;     // of photos
  bool EnableDemoReset = false;  // a button that begins the game anew
  bool Notifications = true;     // those of the device
  bool DisableRateGamePopup = false;
  bool FakeAdWatches() const { return EnableDeveloperFeatures && _fakeAdWatches; }  // every video ends at once ...
  VideoResult FakeAdResult = VideoResult::Completed;                                // ... like this

  bool SaveLocally = true;        // the game is saved to a file here, and nobody logs in to the server
  float MaxSaveFrequency = 5;     // seconds between two queued saves at least
  float MinSaveFrequency = 30;    // seconds after which the game is saved in any case
  float CheckMailFrequency = 30;  // seconds between looks into the server's mailbox
  float MaxButtonSpamLimit = 1;   // seconds between two taps

  std::vector<SystemLanguage> SupportedLanguages;  // in any other it is English
  bool OverrideLanguage = false;                   // Language counts, not what the device is set to
  SystemLanguage Language = SystemLanguage::Afrikaans;
  SystemLanguage CurrentLanguage() const { return OverrideLanguage ? Language : Device::Current().Language; }

  std::string PrivacyPolicyURL, TermsOfService, DoNotSellURL, LootboxInfoURL;  // pages on the web

  bool DownloadDLC = true;             // at the start
  bool UseStreamingAssetsDLC = true;   // the content that came with the program, not the content server's
  std::string DefaultManifestURL;      // of that, while the server names no address; may hold [BUILD_TARGET]
  bool EnableDebugDLCDelay = true;     // windows load and unload as slowly as over a bad network
  DLCSettings GetDLCSettings() const;  // all that the downloads need to know

  // Files of the program's own content that stand in for what the server says: "settings/events.json".
  std::string LocalEventJSon, LocalServerDLCSettingsJSON;
  bool UseLocalEvents() const { return EnableDeveloperFeatures && _useLocalEvents; }
  bool UseLocalServerDLCSettings() const { return EnableDeveloperFeatures && _useLocalServerDLCSettings; }

  ::LightingSettings LightingSettings;

  bool ShowBuildInformation() const;
  bool IsProductionSetupCorrect() const;   // fit to be given to players
  std::string GetDebugOptionsSet() const;  // "Debug options: Save Locally, "

 private:
  bool _verboseDebugLogging = false, _debugMenuEnabled = false, _devKeyShortcutsEnabled = false;
  bool _showDetailedErrors = false, _useStagingServer = false, _amazonBuild = false, _fakeAdWatches = false;
  bool _canUseOfflineDLC = true;
  int32_t _timeoutMilliseconds = 30'000;
  int32_t _downloadRetriesPerFile = 3;
  bool _useLocalEvents = false, _useLocalServerDLCSettings = false;

  DESCRIBE(Version, iosBuildNumber, androidVersionCode, EnableDeveloperFeatures, _verboseDebugLogging,
           _debugMenuEnabled, _devKeyShortcutsEnabled, _showDetailedErrors, SimulateIOSBuild, ServerURL,
           StagingServerURL, _useStagingServer, EnableAchievements, EnableSharing, EnableDemoReset,
           UseStreamingAssetsDLC, DefaultManifestURL, Notifications, SaveLocally, DownloadDLC, DisableRateGamePopup,
           _amazonBuild, MaxSaveFrequency, MinSaveFrequency, CheckMailFrequency, MaxButtonSpamLimit, SupportedLanguages,
           OverrideLanguage, Language, PrivacyPolicyURL, TermsOfService, DoNotSellURL, LootboxInfoURL,
           EnableDebugDLCDelay, LightingSettings, _canUseOfflineDLC, _timeoutMilliseconds, _downloadRetriesPerFile,
           _useLocalEvents, LocalEventJSon, _useLocalServerDLCSettings, LocalServerDLCSettingsJSON, _fakeAdWatches,
           FakeAdResult)
};

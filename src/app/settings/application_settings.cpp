/*
 * Loads the build's settings from a packed JSON file and derives from them what the downloads need
 * and whether debug options are left on. GetDebugOptionsSet lists the options that are set as one
 * text, and IsProductionSetupCorrect compares that text with its bare beginning.
 */
#include "app/settings/application_settings.h"

#include "content/downloads/dlc_settings.h"
#include "engine/core/data/json.h"
#include "engine/outside/packed_files.h"

ApplicationSettings ApplicationSettings::Load() {
  ApplicationSettings settings;
  ReadJson(PackedFiles::Resources()->Read("settings/application.json"), settings);
  return settings;
}

DLCSettings ApplicationSettings::GetDLCSettings() const {
  DLCSettings settings{.BuildNumber = BuildNumber(),
                       .UseStreamingAssetsDLC = UseStreamingAssetsDLC,
                       .DefaultManifestURL = DefaultManifestURL,
                       .CanUseOfflineDLC = _canUseOfflineDLC,
                       .TimeoutMilliseconds = _timeoutMilliseconds,
                       .DownloadRetriesPerFile = _downloadRetriesPerFile};
  // The field here names a file, while the field of the same name in the result takes that file's
  // text.
  if (UseLocalServerDLCSettings())
    settings.LocalServerDLCSettingsJSON = PackedFiles::Resources()->Read(LocalServerDLCSettingsJSON).View();
  return settings;
}

// The debug menu, key shortcuts, detailed errors and staging server are not tested, because their
// accessors give false without EnableDeveloperFeatures, which makes this true by itself.
bool ApplicationSettings::ShowBuildInformation() const {
  return EnableDeveloperFeatures || SimulateIOSBuild || !Notifications || SaveLocally || !DownloadDLC ||
         DisableRateGamePopup || OverrideLanguage;
}

// This literal must match the opening of GetDebugOptionsSet exactly, so the two change together.
// With the header's defaults the text goes on with "Enable Developer Features, Save Locally, " and
// the result is false.
bool ApplicationSettings::IsProductionSetupCorrect() const { return GetDebugOptionsSet() == "Debug options: "; }

std::string ApplicationSettings::GetDebugOptionsSet() const {
  // The private switches are read directly and not through their accessors, so a debug menu left
  // enabled is listed even when developer features are off.
  const std::pair<bool, std::string_view> options[] = {{EnableDeveloperFeatures, "Enable Developer Features, "},
                                                       {_debugMenuEnabled, "Dev Menu Enabled, "},
                                                       {_devKeyShortcutsEnabled, "Dev Key Shortcuts Enabled, "},
                                                       {_showDetailedErrors, "Show Detailed Errors, "},
                                                       {SimulateIOSBuild, "Simulate IOS Build, "},
                                                       {!Notifications, "Notifications, "},
                                                       {SaveLocally, "Save Locally, "},
                                                       {!DownloadDLC, "Download DLC, "},
                                                       {DisableRateGamePopup, "Disable Rate Game Popup, "},
                                                       {_useStagingServer, "Use Staging Server, "},
                                                       {OverrideLanguage, "Override Language, "}};
  std::string text = "Debug options: ";
  for (const auto& [isSet, name] : options)
    if (isSet) text += name;
  return text;
}

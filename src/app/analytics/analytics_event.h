/*
 * Fixes the spelling of shared analytics events, so that different callers report the same text.
 * What gets reported is the value, not the constant's name, and the two can differ, as with
 * PopupShown. The constants view string literals and stay valid for the whole run, while the
 * functions at the end return new strings, which must outlive any view taken of them.
 */
#pragma once
#include <string>
#include <string_view>

// Names of events that several places report.
namespace AnalyticsEvent {

// The ten Startup names are also listed in analytics_manager.cpp, which decides by that list what
// is sent a second time in a first load. A new step is counted there only if it is added to both.
inline constexpr std::string_view StartupLoadPlatformSettings = "StartupLoadPlatformSettings";
inline constexpr std::string_view StartupManifestDownloaded = "StartupManifestDownloaded";
inline constexpr std::string_view StartupNewGameCreated = "StartupNewGameCreated";
inline constexpr std::string_view StartupLoggedIn = "StartupLoggedIn";
inline constexpr std::string_view StartupShowGDPR = "StartupShowGDPR";
inline constexpr std::string_view StartupAcceptGDPR = "StartupAcceptGDPR";
inline constexpr std::string_view StartupDataValidated = "StartupDataValidated";
inline constexpr std::string_view StartupSceneLoaded = "StartupSceneLoaded";
inline constexpr std::string_view StartupDataLoaded = "StartupDataLoaded";
inline constexpr std::string_view StartupComplete = "StartupComplete";
inline constexpr std::string_view EarnHC = "EarnHC";
inline constexpr std::string_view TutorialStarted = "TutorialStarted";
inline constexpr std::string_view TutorialCompleted = "TutorialCompleted";
inline constexpr std::string_view GamePaused = "GamePaused";
inline constexpr std::string_view MenuOpened = "MenuClosed";  // the back end's charts know both under this name
inline constexpr std::string_view MenuClosed = "MenuClosed";
inline constexpr std::string_view YarnStarted = "YarnStarted";
inline constexpr std::string_view YarnCompleted = "YarnCompleted";
inline constexpr std::string_view VideoWatched = "VideoWatched";
inline constexpr std::string_view VideoStart = "VideoStart";
inline constexpr std::string_view InitialisingAds = "InitialisingAds";
inline constexpr std::string_view InitialisedAds = "InitialisedAds";
inline constexpr std::string_view PopupShown = "PopUpPackShown";

// The id is appended unchecked: "A1" gives "TutorialStarted_A1", and an empty id leaves the bare
// prefix.
inline std::string TutorialStartedID(std::string_view id) { return "TutorialStarted_" + std::string(id); }
inline std::string TutorialCompletedID(std::string_view id) { return "TutorialCompleted_" + std::string(id); }
inline std::string YarnStartedID(std::string_view id) { return "YarnStarted_" + std::string(id); }
inline std::string YarnCompletedID(std::string_view id) { return "YarnComplete_" + std::string(id); }

}  // namespace AnalyticsEvent

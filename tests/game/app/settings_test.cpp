/*
 * Checks the settings read from JSON: the shipped file, the developer switches and their master
 * switch, the differences between stores and the refusal of unknown names. Most tests fill the
 * fixture's settings object from text and then ask its getters. Some pretend to be another device,
 * which changes state shared by the whole process, so the fixture puts it back at the end.
 */
#include <gmock/gmock.h>

#include <fstream>
#include <iterator>

#include "app/roof/program.h"
#include "app/settings/application_settings.h"
#include "app/settings/device_manager.h"
#include "engine/core/data/document.h"
#include "engine/core/data/json.h"
#include "engine/core/log/errors.h"

using testing::IsSupersetOf;

namespace {

// Turns the switches away from what players get: most are set to true, but Notifications and
// DownloadDLC to false.
constexpr std::string_view AllDeveloperSwitches = R"({
  "EnableDeveloperFeatures": true, "_verboseDebugLogging": true, "_debugMenuEnabled": true, "_devKeyShortcutsEnabled": true,
  "_showDetailedErrors": true, "SimulateIOSBuild": true, "_useStagingServer": true, "Notifications": false,
  "SaveLocally": true, "DownloadDLC": false, "DisableRateGamePopup": true, "OverrideLanguage": true, "_amazonBuild": true,
  "_useLocalEvents": true, "_useLocalServerDLCSettings": true})";

class SettingsTest : public testing::Test {
 protected:
  // Device::Current() outlives the test, so the values copied when the fixture was made are
  // restored for whatever runs next.
  ~SettingsTest() override { PretendToBe(_platform, _manufacturer); }
  static void PretendToBe(const std::string& platform, const std::string& manufacturer) {
    Device::Current().Platform = platform;
    Device::Current().Manufacturer = manufacturer;
  }

  ApplicationSettings settings;

 private:
  const std::string _platform = Device::Current().Platform, _manufacturer = Device::Current().Manufacturer;
};

TEST_F(SettingsTest, WhatIsShippedIsFitForPlayers) {
  // The path is relative, so the test has to run from the folder that holds assets.
  std::ifstream file("assets/settings/application.json");
  const std::string text((std::istreambuf_iterator<char>(file)), std::istreambuf_iterator<char>());
  ReadJson(text, settings);
  EXPECT_TRUE(settings.IsProductionSetupCorrect());
  EXPECT_FALSE(settings.EnableDebugDLCDelay);
  EXPECT_TRUE(settings.UseStreamingAssetsDLC);
  EXPECT_THAT(settings.SupportedLanguages,
              IsSupersetOf({SystemLanguage::English, SystemLanguage::German, SystemLanguage::Japanese}));
  const Document shipped = Document::Parse(text);
  // Every name in the shipped file must belong to a field, so a misspelt one is caught here.
  for (const std::string& name : shipped.Names()) EXPECT_TRUE(TypeOf<ApplicationSettings>().FindField(name)) << name;
}

TEST_F(SettingsTest, SwitchesForDevelopersNeedTheirMasterSwitch) {
  ReadJson(AllDeveloperSwitches, settings);
  // Asks the getters anew on each call, so it can be used before and after the master switch
  // changes.
  const auto areOn = [&] {
    return std::array{settings.DebugMenuEnabled(),   settings.DevKeyShortcutsEnabled(),
                      settings.ShowDetailedErrors(), settings.UseStagingServer(),
                      settings.UseLocalEvents(),     settings.UseLocalServerDLCSettings()};
  };
  EXPECT_THAT(areOn(), testing::Each(true));
  // Notifications and Download DLC are listed because they are off. The list ends with a comma and
  // a space.
  EXPECT_EQ(
      settings.GetDebugOptionsSet(),
      "Debug options: Enable Developer Features, Dev Menu Enabled, Dev Key Shortcuts Enabled, Show Detailed Errors, "
      "Simulate IOS Build, Notifications, Save Locally, Download DLC, Disable Rate Game Popup, Use Staging Server, "
      "Override Language, ");
  settings.EnableDeveloperFeatures = false;
  EXPECT_THAT(areOn(), testing::Each(false));
  EXPECT_FALSE(settings.IsProductionSetupCorrect());  // the switches themselves are still set
  // Verbose logging doesn't depend on the master switch, unlike the six above.
  EXPECT_TRUE(settings.VerboseDebugLogging());
}

TEST_F(SettingsTest, TheStoresBuildsDiffer) {
  ReadJson(AllDeveloperSwitches, settings);
  Container services;
  services.BindInstance<ApplicationSettings>(settings);
  const DeviceManager manager(services);
  // The maker's name isn't enough on an iPhone: the settings call this an Amazon build just as
  // long as the developer switch counts, and the device check says no. On Android the same name is
  // enough for both, even with developer features off.
  PretendToBe("iPhone", "Amazon");
  EXPECT_EQ(settings.BuildNumber(), 23);
  EXPECT_TRUE(settings.AmazonBuild());
  settings.EnableDeveloperFeatures = false;
  EXPECT_FALSE(settings.AmazonBuild());
  EXPECT_FALSE(DeviceManager::IsAmazon());
  PretendToBe("Android", "Amazon");
  EXPECT_EQ(settings.BuildNumber(), 22);
  EXPECT_TRUE(settings.AmazonBuild());
  EXPECT_TRUE(DeviceManager::IsAmazon());
  // The platform is Android here, but SimulateIOSBuild is still set, and it works without the
  // master switch.
  EXPECT_TRUE(manager.IsiOS());

  settings.Language = SystemLanguage::Hebrew;
  EXPECT_EQ(manager.GetCurrentLanguageCode(), "iw");
  // Languages without a code of their own fall back to "EN" in capitals, while Unknown gives "en".
  // The comparison is exact, so the case matters.
  EXPECT_EQ(DeviceManager::GetLanguageCode(SystemLanguage::Hindi), "EN");
  EXPECT_EQ(DeviceManager::GetLanguageCode(SystemLanguage::Unknown), "en");
  EXPECT_EQ(DeviceManager::GetLanguageCode(static_cast<SystemLanguage>(99)), "EN");
}

// It would be passed over, and whoever wrote it would wonder.
TEST_F(SettingsTest, AMisspeltSettingIsRefusedByName) {
  const std::string path = testing::TempDir() + "settings_test.json";
  // The strings own the characters that arguments points to, so they must live as long as the
  // calls below.
  std::string words[] = {"sanctuary", "--settings", path};
  char* arguments[] = {words[0].data(), words[1].data(), words[2].data()};
  // The unnamed stream closes at the end of the statement, so the file is complete before it is
  // read.
  std::ofstream(path) << R"({"_debugMenuEnabled": true})";
  EXPECT_FALSE(Program::ReadOptions(3, arguments).Settings.empty());
  std::ofstream(path) << R"({"DebugMenuEnabled": true})";
  EXPECT_THAT([&] { Program::ReadOptions(3, arguments); },
              testing::ThrowsMessage<ArgumentError>(testing::HasSubstr("did you mean \"_debugMenuEnabled\"?")));
  std::filesystem::remove(path);
}

}  // namespace

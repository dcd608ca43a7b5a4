/*
 * Restarts the game as different kinds of phone and checks which version and platform its error
 * reports carry, and that the support service follows the language through a single listener.
 * RestartOn goes through the program's own reading of options, and the reports are then read from
 * the requests that the game's backend has kept. The device is shared by the whole process, so the
 * fixture puts back what a restart has changed.
 */
#include "app/errors/server_error_logger.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/core/log/errors.h"
#include "engine/outside/device.h"
#include "services/model/support/helpshift_manager.h"
#include "tests/game/game_fixture.h"
#include "tests/game/videos.h"

using testing::AllOf;
using testing::HasSubstr;

namespace {

class SupportTest : public GameTest {
 protected:
  ~SupportTest() override {
    Device::Current().Platform = _platform;
    Device::Current().Manufacturer = _manufacturer;
  }

  void RestartOn(std::string phone) {
    // The options are read from writable char pointers, as main would get them. The strings sit in
    // an array of their own so that these pointers stay valid during the call.
    std::string words[] = {"game", "--phone", std::move(phone)};
    char* arguments[] = {words[0].data(), words[1].data(), words[2].data()};
    Program::Options options = Program::ReadOptions(3, arguments);
    options.DataFolder = Folder;
    options.ContentFolder = CONTENT_FOLDER;
    options.Settings = R"({"iosBuildNumber":23,"androidVersionCode":22})";
    options.IsScripted = true;
    // The running game has to end before the new one is built in its place.
    End();
    Player.emplace(Game.emplace(std::move(options)));
    Play("step 100", "enter");
  }

  std::string ReportWithoutTrace() {
    Get<ServerErrorLogger>().LogError("The gate is open", "");
    Play("frames 5");
    // If no request holds the message, the empty text returned fails the caller's matchers.
    for (const auto& request : Game->GetBackend()->Requests())
      if (request.Body.find("The gate is open") != std::string::npos) return request.Body;
    return {};
  }

 private:
  // Read when the fixture is built, before a test can change them.
  const std::string _platform = Device::Current().Platform, _manufacturer = Device::Current().Manufacturer;
};

TEST_F(SupportTest, ReportsAndVideosGoByTheKindOfPhone) {
  const std::tuple<const char*, const char*, const char*> cases[] = {
      {"Android", R"("version":22)", R"("android":true)"},
      {"iPhone", R"("version":23)", R"("android":false)"},
      {"Amazon", R"("version":22)", R"("android":true)"}};
  for (const auto& [phone, version, android] : cases) {
    SCOPED_TRACE(phone);
    RestartOn(phone);
    EXPECT_THAT(ReportWithoutTrace(), AllOf(HasSubstr(version), HasSubstr(android), HasSubstr(R"("trace":null)")));
  }
  HaveShortVideos();
  // The loop has left the game running as its last case, the Amazon phone.
  EXPECT_THAT(Play("phone"), HasSubstr("app key: hollowmere-amazon"));
  EXPECT_THROW(RestartOn("Kettle"), ArgumentError);
}

TEST_F(SupportTest, TheLanguageIsFollowedOnceHoweverManyScenesStart) {
  Play("step 100", "enter");
  auto& support = Get<HelpshiftManager>();
  auto& changed = Get<ILocalisationManager>().OnLanguageChanged;
  // Drops the listeners that entering the game has added, so that what is counted below comes from
  // the three calls alone.
  changed.Clear();
  for (int scene = 0; scene < 3; ++scene) support.InitialiseHelpshift();
  EXPECT_TRUE(changed);
  // One removal must leave the event empty. Had each call added a listener, two would remain.
  changed.Remove<&HelpshiftManager::UpdateHelpshiftLanguage>(support);
  EXPECT_FALSE(changed);
}

}  // namespace

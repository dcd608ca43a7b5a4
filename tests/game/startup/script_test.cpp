/*
 * Plays scripts against a running game and looks at what they leave behind. Play runs its lines in
 * order and returns an answer, such as the time for a clock line, while Restart starts the game
 * again on what the last run stored. The later tests check the program around the scripts: its
 * data folder, the server it talks to and the frames it holds up.
 */
#include "app/settings/application_settings.h"
#include "app/state/game_server_data.h"
#include "engine/core/log/errors.h"
#include "engine/outside/files.h"
#include "tests/game/game_fixture.h"
#include "ui/i_popup_controller.h"

using testing::HasSubstr;

namespace {

using ScriptTest = GameTest;

TEST_F(ScriptTest, WrongLinesAreRefusedAndEmptyOnesPassedOver) {
  Play(" ", "", "  # nothing");
  for (const char* line : {"bark", "step 0", "step -5", "frames", "frames many", "seconds inf", "server perhaps",
                           "load none.json", "load {", R"(load {"Dogs":1})", R"(load {"SanctuaryData":{"Level":7}})"})
    EXPECT_ANY_THROW(Play(line)) << line;
}

TEST_F(ScriptTest, OnlyExceptionsThatWereAskedForPass) {
  // The argument true also demands that the expected exception has come, so the first check throws
  // before anything is logged. The second exception has no "lead" in it and fails even the plain
  // check.
  Play("expect lead");
  EXPECT_THROW(Player->CheckExceptions(true), InvalidOperationError);
  Log::Exception("The lead has snapped");
  Player->CheckExceptions(true);
  Log::Exception("The bowl is empty");
  EXPECT_THROW(Player->CheckExceptions(), InvalidOperationError);
  TakeExceptions();
}

TEST_F(ScriptTest, TimeBeginsOnAFixedMorningAndGoesOnInTheNextRun) {
  EXPECT_EQ(Play("clock +0"), "2026-05-12T10:00:00");
  // 10:00 plus 7200 seconds is 12:00, and 3600 back from there is 11:00, so the shift outlives the
  // restart.
  Play("clock +7200");
  Restart();
  EXPECT_EQ(Play("clock -3600"), "2026-05-12T11:00:00");
}

TEST_F(ScriptTest, WhatIsLoadedLiesOverTheGameAndIsSaved) {
  Play("enter");
  Get<GameServerData>().ProfileData.PlayerName = "Mrs Tuppence";
  // Only Level is named, so the player's name must stay. The number has to be wrapped in "_d"; a
  // bare 7 is refused above.
  Files::Write(Folder + "/level.json", R"({"SanctuaryData": {"Level": {"_d": 7}}})");
  Play("load " + Folder + "/level.json");
  Restart();
  Play("enter");
  EXPECT_EQ(Get<GameServerData>().SanctuaryData.Level, 7);
  EXPECT_EQ(Get<GameServerData>().ProfileData.PlayerName, "Mrs Tuppence");

  Play("logout", "until SplashUI", "enter");
  EXPECT_EQ(Get<GameServerData>().SanctuaryData.Level, 1);
}

TEST_F(ScriptTest, EnterAnswersAQuestionThatThePhoneStillAsks) {
  const std::string window = "LoginUIView/Content/Window/";
  Play("enter", "logout", "until " + window + "Choose", "seconds 1", "tap " + window + "Choose/Buttons/LoginButton",
       "seconds 1", "tap " + window + "Recover/FacebookButton", "until PhoneDisplay/Phone/Question/Sheet/Yes",
       "restart", "enter");
}

// As `build/drive` and `./play --scene YarnTestScene` without --data.
TEST_F(GameTest, ScriptsAndTrialScenesLeaveThePlayersFolderAlone) {
  End();
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  const std::string players = Folder + "/players";
  // The data folder is set anew in each round because the program may change it. Its own folder
  // has to be asked for while it lives, since it is gone afterwards.
  for (const auto& [scene, isScripted] : {std::pair{Program::FirstScene, true}, std::pair{"YarnTestScene", false}}) {
    Files::SetDataFolder(players);
    std::string own;
    {
      const Program game({.ContentFolder = CONTENT_FOLDER, .Scene = scene, .IsScripted = isScripted});
      own = Files::DataFolder();
      EXPECT_TRUE(Files::Exists(own + "/game.log"));
    }
    EXPECT_FALSE(Files::Exists(own)) << scene;
    EXPECT_FALSE(Files::Exists(players)) << scene;
  }
}

TEST_F(GameTest, AServerNamedInTheSettingsIsPlayedAgainstHoweverItsAddressIsWritten) {
  const Backend other({.DataFolder = Folder + "/other", .ContentFolder = CONTENT_FOLDER});
  const std::string address = other.Address(), bare = address.substr(std::string_view("http://").size());
  for (const std::string& settings :
       {R"({"ServerURL": ")" + address + R"("})", R"({"ServerURL": ")" + address + R"(/"})",
        R"({"ServerURL": ")" + bare + R"("})", R"({"ServerURL": " )" + address + R"( "})",
        R"({"StagingServerURL": ")" + address + R"(", "_useStagingServer": true, "EnableDeveloperFeatures": true})"}) {
    Settings = settings;
    Restart();
    // Restarting may already have sent requests, so only those of the played second count.
    const std::size_t before = other.Requests().size();
    Play("seconds 1");
    EXPECT_GT(other.Requests().size(), before) << settings;
    EXPECT_EQ(Get<ApplicationSettings>().TermsOfService, address + "/pages/rules.html") << settings;
    EXPECT_FALSE(Game->GetBackend());
  }
}

TEST_F(GameTest, NoPictureIsDecodedInAFrame) {
  Play("load tests/data/games/furnished.json", "load tests/data/games/dogs.json");
  Get<IPopupController>().ShowDialog({.Title = "OKAY", .Img = PopupImg::Sad});
  Play("seconds 1", "random 40");
  for (const LogLine& line : Log->Lines()) EXPECT_THAT(line.text, testing::Not(HasSubstr("has held up a frame")));
}

}  // namespace

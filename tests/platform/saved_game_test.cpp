/*
 * Follows a player's game between the device's file and the server through lost connections,
 * restarts, logouts, lost answers, full disks and erased accounts. A save raises the game's
 * sequence number, and on loading, the copy with the higher number wins. A marker file stands
 * beside the saved game while something is unsent. The tests steer this by switching the
 * connection, planting faults in the server and restarting the client, then log in and compare the
 * game they get back. StartGame matters because it leaves the client with nothing but its files.
 */
#include "engine/core/log/errors.h"
#include "engine/outside/crypto.h"
#include "tests/platform/platform_fixture.h"

namespace {

using testing::ElementsAre;

class SavedGameTest : public PlatformTest {
 protected:
  // The name depends on the device and not on the player, so everyone who plays here shares this
  // one file. That is why another player's unsent game has to be moved out of the way.
  const std::string _userFile = Files::DataFolder() + "/" + Crypto::Md5(Device::Current().Id + "userData") + ".save";
  // It appears with an offline save and goes once a later save has reached the server.
  const std::string _marker = Files::DataFolder() + "/save.performed";

  // This reads the latest request of any kind, so ask before anything else is sent.
  std::string LastSequence() const { return Server->Requests().back().Header("save-seq"); }
};

// From 7 the online save goes out as 8. Both offline saves are 9, because the number rises only
// once while the connection is away, and the next online save is 10.
TEST_F(SavedGameTest, TheSequenceRisesWithEachOnlineSaveAndOncePerOfflinePeriod) {
  UserGame game = LogIn().userGame;
  EXPECT_EQ(Load().userGameBucketsJson, "{}");
  game.save_seq = 7;
  const UserData saved = Save(game, "{\"coins\":1}");
  EXPECT_FALSE(saved.HasErrors());
  EXPECT_EQ(game.save_seq, 8u);
  EXPECT_EQ(LastSequence(), "8");

  SetConnected(false);
  Replies<UserData> offline;
  Client->SaveUser(game, "{\"coins\":2}", offline.Callback());
  // The callback waits for the file to be written, so it can't have been called before Settle().
  EXPECT_TRUE(offline.empty()) << "it isn't written yet";
  Settle();
  ASSERT_EQ(offline.size(), 1u);
  EXPECT_THAT(offline[0].errors, ElementsAre(41));
  EXPECT_EQ(offline[0].userGame.save_seq, 9u);
  EXPECT_EQ(offline[0].userGameBucketsJson, "{\"coins\":2}");
  EXPECT_EQ(Save(game, "{\"coins\":3}").userGame.save_seq, 9u);
  // An empty game without a changed account is no save at all: the callback is never called.
  Client->SaveUser(game, "", [](const UserData&) { FAIL() << "there is nothing to save"; });
  EXPECT_TRUE(Files::Exists(_marker));

  SetConnected(true);
  // The wait comes after the connection returns and before a save that has to reach the server.
  Wait(31);
  Save(game, "{\"coins\":4}");
  EXPECT_EQ(LastSequence(), "10");
  EXPECT_FALSE(Files::Exists(_marker));
}

TEST_F(SavedGameTest, AChangedAccountGoesWithTheSaveAndIntoItsCopy) {
  const UserData loaded = LogIn();
  UserGame game = loaded.userGame;
  User user = loaded.user;
  user.username = "Rosa";
  // The changed account alone is reason enough to send something, even with an empty game.
  Client->SaveUser(game, "", nullptr, user);
  Settle();
  EXPECT_TRUE(Server->Requests().back().Body.starts_with("{\"user\":{\"created_on\":"));
  SetConnected(false);
  Replies<UserData> saved;
  Client->SaveUser(game, "{\"coins\":1}", saved.Callback(), user);
  EXPECT_EQ(saved.One().user.username, "Rosa");
  // No account is passed this time, so the name can only come from the copy that the save before
  // it wrote.
  EXPECT_EQ(Save(game, "{\"coins\":2}").user.username, "Rosa");
}

TEST_F(SavedGameTest, TheNewerCopyWins) {
  UserGame game = LogIn().userGame;
  Save(game, "{\"coins\":1}");
  SetConnected(false);
  Save(game, "{\"coins\":2}");

  // The server's is older, at a restart without a connection and at one with it.
  StartGame();
  EXPECT_EQ(LogIn().userGameBucketsJson, "{\"coins\":2}");
  SetConnected(true);
  StartGame();
  EXPECT_EQ(LogIn().userGameBucketsJson, "{\"coins\":2}");

  // Its codes are told all the same.
  Server->Add({.Requests = "GET */api/user", .Times = 1, .Errors = {23}});
  // The kept game is newer and wins, but the codes of the server's reply are handed on with it.
  const UserData newer = Load();
  EXPECT_EQ(newer.userGameBucketsJson, "{\"coins\":2}");
  EXPECT_THAT(newer.errors, ElementsAre(23));
  EXPECT_TRUE(newer.IsSuccessStatusCode);
  EXPECT_EQ(Load().userGameBucketsJson, "{\"coins\":2}");

  // Another device has gone on with the game.
  Server->Add({.Requests = "GET */api/user",
               .Times = 1,
               .Body = "\uFEFF{\"user\":{\"id\":\"u\"},\"userGame\":{\"id\":1,\"save_seq\":50},\"userGameBucket\":{"
                       "\"coins\": 9}}"});
  // Number 50 is higher than the kept one, so the server's game wins now. The byte order mark in
  // front must not hinder reading, and the space before the 9 survives because the game is passed
  // on as the text it was.
  EXPECT_EQ(Load().userGameBucketsJson, "{\"coins\": 9}");
  SetConnected(false);
  StartGame();
  // Offline after a restart, this can only be the file, so the server's game has replaced the
  // older copy there.
  EXPECT_EQ(LogIn().userGameBucketsJson, "{\"coins\": 9}");
}

TEST_F(SavedGameTest, ASaveOutlivesABadFile) {
  const LogRecorder log;
  UserGame game = LogIn().userGame;
  Files::Write(_userFile, "bad");
  // The save goes to the server, and an unreadable file on the device doesn't make it fail.
  EXPECT_FALSE(Save(game, "{\"coins\":1}").HasErrors());
  Files::Delete(_userFile);
  SetConnected(false);
  EXPECT_THAT(Save(game, "{\"coins\":2}").errors, ElementsAre(41));
  StartGame();
  EXPECT_EQ(LogIn().userGameBucketsJson, "{\"coins\":2}");

  // A full disk, as far as the writer can tell.
  Files::Delete(_userFile);
  // The writer uses this name for its new file, and a directory in its place makes the writing
  // fail.
  std::filesystem::create_directory(_userFile + ".new");
  EXPECT_TRUE(Save(game, "{\"coins\":3}").HasErrors(true));
}

TEST_F(SavedGameTest, AGameThatWasNeverLoadedIsNotSaved) {
  UserGame game = LogIn().userGame;
  Client->Logout();
  Settle();
  // Logging out drops the loaded game inside the client, so the caller's own copy isn't enough.
  // The exception comes from the call itself and not through the callback.
  EXPECT_THROW(Client->SaveUser(game, "{}", nullptr), InvalidDataError);
}

TEST_F(SavedGameTest, LogoutForgetsThePlayerButNotAnUnsentGame) {
  const LogRecorder log;
  UserGame game = LogIn().userGame;
  Save(game, "{\"coins\":1}");
  Client->Logout();
  Settle();
  // The server has confirmed this game, so nothing is lost with the file.
  EXPECT_FALSE(Files::Exists(_userFile));

  LogIn();
  SetConnected(false);
  Save(game, "{\"coins\":2}");
  Client->Logout();
  Settle();
  EXPECT_TRUE(Files::Exists(_userFile));
  EXPECT_TRUE(Files::Exists(_marker));

  SetConnected(true);
  StartGame();
  EXPECT_EQ(LogIn().userGameBucketsJson, "{\"coins\":2}");
  // Loading again brings the current sequence number, from which the next saves count on.
  game = Load().userGame;
  Save(game, "{\"coins\":3}");
  SetConnected(false);
  Save(game, "{\"coins\":4}");  // newer than the server's again, though the marker is older
  SetConnected(true);
  StartGame();
  LogIn();
  EXPECT_EQ(Load().userGameBucketsJson, "{\"coins\":4}");
}

TEST_F(SavedGameTest, WhatAPlayerHasNotSentWaitsForThemWhileOthersPlay) {
  const LogRecorder log;
  const std::map<std::string, std::string> games{{"first", "{\"coins\":1}"}, {"second", "{\"coins\":2}"}};
  // In one round the players log out, in the other the next one simply logs in after a restart.
  // Both ways the unsent game must neither show up for the new player nor get lost.
  for (const bool isLoggedOut : {true, false}) {
    for (const auto& [player, json] : games) {
      UserGame game = LogIn(player).userGame;
      SetConnected(false);
      Save(game, json);
      if (isLoggedOut) Client->Logout();
      SetConnected(true);
      StartGame();
      EXPECT_EQ(LogIn("new" + player).userGameBucketsJson, "{}");
    }
    for (const auto& [player, json] : games) {
      const UserData loaded = LogIn(player);
      EXPECT_EQ(loaded.userGameBucketsJson, json);
      UserGame game = loaded.userGame;
      // Sending an empty game leaves nothing unsent, so the second round begins as clean as the
      // first.
      EXPECT_FALSE(Save(game, "{}").HasErrors());
      EXPECT_FALSE(Files::Exists(_marker));
    }
  }
  EXPECT_TRUE(log.Contains(LogLevel::Plain, "Deleting local cached user data because its user id: "));
  // The prefix matches the shared file and whatever was laid aside next to it. One match means
  // that the copies laid aside are gone once their players have returned.
  EXPECT_EQ(std::ranges::count_if(std::filesystem::directory_iterator(Files::DataFolder()),
                                  [&](const auto& file) { return file.path().string().starts_with(_userFile); }),
            1);
}

TEST_F(SavedGameTest, WhatIsUnsentLiesAsideUntilItsPlayerComesUnlessTheAccountWasErased) {
  // Leaves an unsent game of this player on the device, with the connection back and the player
  // still logged in.
  const auto play = [this](const std::string& player) {
    UserGame game = LogIn(player).userGame;
    SetConnected(false);
    Save(game, "{\"secret\":1}");
    SetConnected(true);
    Wait(31);
  };
  const auto aside = [this] {
    // Moving and deleting files may still be under way, so the folder is read only after that has
    // ended.
    Settle();
    std::vector<std::string> files;
    for (const auto& file : std::filesystem::directory_iterator(Files::DataFolder()))
      if (const std::string path = file.path(); path.starts_with(_userFile + ".")) files.push_back(path);
    return files;
  };
  play("erased");
  // The server does erase the account, but the device never hears of it. The next login must
  // therefore discard the unsent game instead of restoring it or laying it aside.
  Server->Add({.Requests = "*/delete-personal-data", .Times = 1, .Happens = Backend::Mishap::ReplyLost});
  Client->EraseAccountData(nullptr);  // as on another device
  Settle();
  EXPECT_EQ(LogIn("erased").userGameBucketsJson, "{}");
  EXPECT_THAT(aside(), testing::IsEmpty());

  play("away");
  LogIn("somebody else");
  ASSERT_EQ(aside().size(), 1u);
  // As for a device whose clock is far ahead.
  std::filesystem::last_write_time(aside()[0], std::filesystem::file_time_type::clock::now() - std::chrono::years(3));
  StartGame();
  // A start must not clear the file away for its age, since it holds the only copy of that game.
  EXPECT_EQ(aside().size(), 1u);
  EXPECT_EQ(LogIn("away").userGameBucketsJson, "{\"secret\":1}");
}

// The server has what the device couldn't keep, and nobody has played elsewhere.
TEST_F(SavedGameTest, AfterAFullDiskTheServersGameIsNotTakenForAnotherDevices) {
  const LogRecorder log;
  const std::string taken = _userFile + ".new";  // then nothing can be written there
  const auto jsonOf = [](int coins) { return "{\"coins\":" + std::to_string(coins) + "}"; };
  int player = 0;
  // Saves that arrive, whose answers are lost, or offline; a new start; a disk that is full from here on, or no more.
  for (const std::string story : {"FLR", "SFLR", "SFRLR", "LFRLR", "FLfR", "FSOSoR", "SFSROSoR", "OSoRFLR"}) {
    SCOPED_TRACE(story);
    // A new player for each story, so the server has nothing from the story before and the coins
    // count from 1.
    const std::string name = "player" + std::to_string(++player);
    UserGame game = LogIn(name).userGame;
    int saved = 0, kept = 0;  // by the server, or here
    for (const char step : story) {
      if (step == 'F') std::filesystem::create_directory(taken);
      if (step == 'f') std::filesystem::remove(taken);
      if (step == 'O' || step == 'o') SetConnected(step == 'o');
      if (step == 'o') Wait(31);
      // The server stores this save and only its answer is lost, so below it counts as kept.
      if (step == 'L') Server->Add({.Requests = "POST */api/user", .Times = 1, .Happens = Backend::Mishap::ReplyLost});
      const bool saves = step == 'S' || step == 'L';
      if (saves) Save(game, jsonOf(++saved));
      // A save survives if the server got it or the disk could take it. In "FSOSoR" the second
      // save has neither: `saved` is 2, `kept` stays 1, and the login must bring 1 coin.
      if (saves && (Device::Current().IsConnected() || !std::filesystem::exists(taken))) kept = saved;
      if (step != 'R') continue;
      StartGame();
      const UserData loaded = LogIn(name);
      // The server's number may be ahead of the device's here, which must not look like play on
      // another device.
      EXPECT_FALSE(loaded.userGame.reset);
      EXPECT_EQ(loaded.userGameBucketsJson, jsonOf(kept));
      game = loaded.userGame;
    }
    // Some stories end with the disk still full. Where nothing is in the way this does nothing.
    std::filesystem::remove(taken);
  }
}

// The logout keeps the unsent game and its marker, so both still exist when the account is erased,
// and both have to go with it.
TEST_F(SavedGameTest, ErasingRemovesAnUnsentGameToo) {
  UserGame game = LogIn().userGame;
  SetConnected(false);
  Save(game, "{\"coins\":1}");
  SetConnected(true);
  Client->Logout();
  StartGame();
  LogIn();
  Replies<JsonData> erased;
  Client->EraseAccountData(erased.Callback());
  EXPECT_FALSE(erased.One().HasErrors());
  EXPECT_FALSE(Files::Exists(_userFile));
  EXPECT_FALSE(Files::Exists(_marker));
}

TEST_F(SavedGameTest, AGameCountsAsUnsentUntilTheServerItselfHasAnsweredASave) {
  const LogRecorder log;
  int coins = 0;
  for (const char* page : {"<html>Welcome to our network</html>", "{}"})
    for (const auto [wasOffline, savesAgain] : {std::pair{true, true}, {true, false}, {false, true}}) {
      UserGame game = LogIn().userGame;
      const std::string json = "{\"coins\":" + std::to_string(++coins) + "}";
      SetConnected(!wasOffline);
      // This page answers every request until ClearFaults(), as a network's welcome page would. It
      // arrives as a success, yet it doesn't prove that the server has the save.
      Server->Add({.Body = page});
      Save(game, json);
      SetConnected(true);
      Wait(31);
      Client->GoOnline();
      if (savesAgain) Save(game, json);
      Client->Logout();
      StartGame();
      Client->Login("device", {.userId = "guest"}, [](const LoginData& reply) { EXPECT_TRUE(reply.HasErrors()); });
      Settle();
      // Neither the failed login of someone else nor this logout may cost the unsent game.
      Client->Logout();  // as a cancelled login does

      Server->ClearFaults();
      EXPECT_EQ(LogIn().userGameBucketsJson, json) << page << wasOffline << savesAgain;
    }
}

TEST_F(SavedGameTest, TheAnswerToAnOlderSaveDoesNotVouchForANewerOne) {
  UserGame game = LogIn().userGame;
  // Nothing waits for this answer, so it is still outstanding when the next save is made offline.
  // It speaks for 1 coin only and must leave the newer game marked as unsent.
  Client->SaveUser(game, "{\"coins\":1}", nullptr);
  SetConnected(false);
  Save(game, "{\"coins\":2}");
  Client->Logout();
  SetConnected(true);
  StartGame();
  EXPECT_EQ(LogIn().userGameBucketsJson, "{\"coins\":2}");
}

TEST_F(SavedGameTest, ARefusalDoesNotReplaceTheKeptGame) {
  UserGame game = LogIn().userGame;
  Save(game, "{\"coins\":1}");
  // Both replies carry number 50, which would win over the kept game if they had neither an error
  // nor the maintenance flag.
  for (const char* refusal : {R"({"errors":[24],"userGame":{"id":1,"save_seq":50}})",
                              R"({"errors":[],"userGame":{"id":1,"save_seq":50,"maintenance":true}})"}) {
    Server->Add({.Requests = "GET */api/user", .Times = 1, .Body = refusal});
    Load();
    SetConnected(false);
    StartGame();
    EXPECT_EQ(LogIn().userGameBucketsJson, "{\"coins\":1}") << refusal;
    SetConnected(true);
  }
}

TEST_F(SavedGameTest, AnErasedGameDoesNotComeBackFromACopy) {
  const LogRecorder log;
  const auto rebuildServer = [this] {
    // The server has to be gone before its database is deleted, and the new one then starts in the
    // same folders without any players.
    Server.reset();
    Files::Delete(Folder + "/server/server.db");
    Server.emplace(Backend::Options{.DataFolder = Folder + "/server", .ContentFolder = Folder + "/content"});
    StartGame();
  };
  for (const bool isRebuilt : {false, true}) {
    UserGame game = LogIn().userGame;
    Save(game, "{\"secret\":1}");
    Server->Add({.Requests = "*/delete-personal-data", .Times = 1, .Happens = Backend::Mishap::ReplyLost});
    Client->EraseAccountData(nullptr);
    Settle();
    if (isRebuilt) rebuildServer();
    // In the second round the server no longer knows of the erasure, so the device itself must
    // hold back its copy although the answer was lost.
    EXPECT_EQ(LogIn().userGameBucketsJson, "{}") << isRebuilt;
  }
  UserGame game = Load().userGame;  // what is begun afterwards is as safe as any game
  Save(game, "{\"coins\":1}");
  rebuildServer();
  // The database is empty again, so this game comes from the device: the earlier erasure doesn't
  // block copies made after it.
  EXPECT_EQ(LogIn().userGameBucketsJson, "{\"coins\":1}");
}

}  // namespace

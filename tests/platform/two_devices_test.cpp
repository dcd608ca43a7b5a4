/*
 * Plays one account on two phones that share a test server but keep separate data folders, while
 * the network is cut, replies get lost or files can't be written. The tests go through Open,
 * LoadOn and SaveOn, then check which game a load returns and whether its reset flag announces a
 * change. Open has to come first for a phone, because it creates the client, points the common
 * data folder at that phone and sets the token. That folder stays with the phone opened last.
 */
#include "engine/outside/crypto.h"
#include "tests/platform/platform_fixture.h"

// One player on two devices. The older game of the one never takes the place of the newer one of the other.

namespace {

using testing::Contains;
using testing::Not;

class TwoDevicesTest : public PlatformTest {
 protected:
  struct Phone {
    std::string Name;
    std::optional<PlatformServer> Client = std::nullopt;
    // Filled by LoadOn from the loaded user and handed to SaveUser by SaveOn, so a save goes on
    // from the game this phone last loaded.
    UserGame Game = {};
  };

  // As at a start of the program.
  UserData Open(Phone& phone, const std::string& account = "guest") {
    Settle();  // or what the other still writes would go by the new folder
    Files::SetDataFolder(Folder + "/" + phone.Name);
    // emplace first destroys the client of the previous start, so nothing it held as a member
    // lives on into this one.
    phone.Client.emplace(Server->Address(), Settings);
    Replies<LoginData> login;
    phone.Client->Login(phone.Name, {.userId = account, .storeUserId = phone.Name}, login.Callback());
    // A login that brings no token leaves the phone's earlier one in use. The map goes by phone
    // and not by account, so a login as another account on the same phone replaces it.
    std::string& token = _tokens[phone.Name];
    if (const std::string fresh = login.One().access_token; !fresh.empty()) token = fresh;
    phone.Client->AccessToken = token;
    return LoadOn(phone);
  }
  UserData LoadOn(Phone& phone) {
    Replies<UserData> loaded;
    phone.Client->GetUser(loaded.Callback());
    const UserData user = loaded.One();
    phone.Game = user.userGame;
    return user;
  }
  UserData SaveOn(Phone& phone, const std::string& json) {
    Replies<UserData> saved;
    phone.Client->SaveUser(phone.Game, json, saved.Callback());
    return saved.One();
  }
  // Of the device that was opened last.
  static void SetWritable(const std::string& file, bool isWritable) {
    // A directory under the name file + ".new" stands in the way of a file to be written there,
    // and removing it makes room again. Settle comes first so that writes under way end before the
    // change.
    Settle();
    const std::string taken = Files::DataFolder() + "/" + file + ".new";
    isWritable ? std::filesystem::remove(taken) : std::filesystem::create_directory(taken);
  }
  void SaveWithoutRoom(const std::string& json, Backend::Mishap mishap) {
    SetWritable(_game, false);
    // The mishap strikes a single POST; a later one gets through.
    Server->Add({.Requests = "POST */api/user", .Times = 1, .Happens = mishap});
    SaveOn(A, json);
    SetWritable(_game, true);
  }
  void PlayOnB() {
    Open(B);
    SaveOn(B, _new);
  }
  void ExpectNewGameIsAnnounced() {
    const UserData newer = Open(A);
    EXPECT_EQ(newer.userGameBucketsJson, _new);
    EXPECT_TRUE(newer.userGame.reset);
  }
  // What a device without a game of its own gets.
  std::string AtServer() {
    // Open adds a token entry even for an empty token, so the count grows and the next call gets
    // an unused folder: with a and b opened, first "fresh2", then "fresh3".
    Phone fresh{"fresh" + std::to_string(_tokens.size())};
    return Open(fresh).userGameBucketsJson;
  }

  Phone A{"a"}, B{"b"};
  const std::string _old = R"({"level":1})", _new = R"({"level":9})", _late = R"({"level":2})";
  // SetWritable blocks by name, so these must equal the names the client writes to; otherwise the
  // disk would not seem full.
  const std::string _game = Crypto::Md5(Device::Current().Id + "userData") + ".save", _mark = "save.performed";

 private:
  std::map<std::string, std::string> _tokens;
};

TEST_F(TwoDevicesTest, WhatOneAloneHasEarnedOfflineArrives) {
  const LogRecorder log;
  Open(A);
  Server->Add({.Requests = "POST */api/user", .Times = 2, .Happens = Backend::Mishap::ReplyLost});
  for (int i = 0; i < 3; ++i) SaveOn(A, _old);
  // B only looks and saves nothing, so what A plays offline afterwards is still the newest.
  Open(B);
  SetConnected(false);
  SaveOn(A, _late);
  Open(A);
  SaveOn(A, _new);
  SetConnected(true);
  EXPECT_EQ(Open(A).userGameBucketsJson, _new);
  EXPECT_FALSE(SaveOn(A, _new).HasErrors());
  EXPECT_EQ(AtServer(), _new);
}

TEST_F(TwoDevicesTest, ALoggedOutDeviceDoesNotBringItsOldGameBack) {
  Open(A);
  SaveOn(A, _old);
  Server->Add({.Requests = "POST */api/user", .Times = 1, .Happens = Backend::Mishap::ReplyLost});
  A.Client->SaveUser(A.Game, _old, nullptr);  // under way, as always at a logout
  A.Client->Logout();
  Open(B);
  for (int i = 0; i < 5; ++i) SaveOn(B, _new);

  SetConnected(false);
  Open(A);
  // Gives the offline client the occasion to bring up its old game before the network returns.
  A.Client->CheckConnectionStatus();
  Settle();
  SetConnected(true);
  EXPECT_EQ(Open(A).userGameBucketsJson, _new);
}

TEST_F(TwoDevicesTest, AStartWithoutANetworkDoesNotBringAnOldGameBack) {
  Open(A);
  SaveOn(A, _old);
  PlayOnB();

  SetConnected(false);
  EXPECT_EQ(Open(A).userGameBucketsJson, _old);
  // Five saves offline against the one of B: a plain count of saves would favour the wrong game.
  for (int i = 0; i < 5; ++i) SaveOn(A, _late);
  SetConnected(true);
  const UserData newer = Open(A);
  EXPECT_EQ(newer.userGameBucketsJson, _new);
  EXPECT_TRUE(newer.userGame.reset) << "the player hears why, and the game is loaded once more";
  EXPECT_FALSE(LoadOn(A).userGame.reset);
  EXPECT_FALSE(SaveOn(A, R"({"level":10})").HasErrors()) << "it has gone on from the newest";
}

TEST_F(TwoDevicesTest, WhatWasUnsentBeforeTheDiskWasFullDoesNotGiveWayUnheard) {
  const LogRecorder log;
  for (const bool layAside : {false, true}) {
    Open(A);
    SetConnected(false);
    SaveOn(A, _late);
    SetConnected(true);
    // In the second round another account uses the phone in between, and the unsent game must
    // still be there when the first one returns.
    if (layAside) Open(A, "friend");
    EXPECT_EQ(Open(A).userGameBucketsJson, _late);
    SaveWithoutRoom(_late, Backend::Mishap::RequestLost);
    PlayOnB();
    ExpectNewGameIsAnnounced();
  }
}

TEST_F(TwoDevicesTest, WhatWasPlayedFromAnOldCopyAfterTheDiskWasFullDoesNotGiveWayUnheard) {
  const LogRecorder log;
  Open(A);
  // The server gets the new game, but the phone neither hears of it nor can write it down, so the
  // start without a network goes on from an older copy.
  SaveWithoutRoom(_new, Backend::Mishap::ReplyLost);
  SetConnected(false);
  Open(A);
  SaveOn(A, _late);
  SetConnected(true);
  ExpectNewGameIsAnnounced();
}

TEST_F(TwoDevicesTest, WhatWasPlayedOnceTheDiskHadRoomAgainDoesNotGiveWayUnheard) {
  const LogRecorder log;
  Open(A);
  SetConnected(false);
  for (const bool hasRoom : {false, true}) {
    // The first round blocks both the game and the mark, the second frees both, so the same
    // offline game is saved once without room and once with it.
    for (const std::string& file : {_game, _mark}) SetWritable(file, hasRoom);
    SaveOn(A, _late);
  }
  SetConnected(true);
  PlayOnB();
  ExpectNewGameIsAnnounced();
}

TEST_F(TwoDevicesTest, AnOpenGameNeverOverwritesANewerOne) {
  Open(A);
  SaveOn(A, _old);
  PlayOnB();
  // Repeated so that no number of attempts wears the refusal down.
  for (int i = 0; i < 20; ++i) EXPECT_THAT(SaveOn(A, _late).errors, Contains(Constants::ERROR_RELOAD)) << i;
  EXPECT_EQ(AtServer(), _new);
  EXPECT_EQ(LoadOn(A).userGameBucketsJson, _new);
}

TEST_F(TwoDevicesTest, ACopyFromAnEarlierBuildIsComparedToo) {
  PlayOnB();
  const std::string body = R"({"errors":[],"user":{"id":")" + LoadOn(B).user.id + R"("},"userGame":{"id":)" +
                           std::to_string(B.Game.id) + R"(,"save_seq":90},"userGameBucket":)" + _old + "}";
  // Answers one GET only: Open gets the old game with its high save_seq, and the next load gets
  // the server's own, which must win all the same.
  Server->Add({.Requests = "GET */api/user", .Times = 1, .Body = body});
  EXPECT_EQ(Open(A).userGameBucketsJson, _old);
  EXPECT_EQ(LoadOn(A).userGameBucketsJson, _new);
}

}  // namespace

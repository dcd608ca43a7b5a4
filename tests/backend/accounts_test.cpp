/*
 * Tests accounts, logins, saves and erasure against a running server, through the requests a game
 * would send. Players are plain values that carry address, device and token, so a copy or a
 * hand-made one can play a second phone, a neighbour or a stranger. Several tests stop the server,
 * change its database file directly and start it again, to see what a restart makes of the file.
 * Refusals come in two kinds: numbers in the answer's error list, and HTTP statuses.
 */
#include <sys/stat.h>

#include <fstream>

#include "backend/server_database.h"
#include "tests/backend/backend_fixture.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class Accounts : public BackendTest {};

// The game goes into the body as it is, without quoting or checks, so that a test can break it on
// purpose: "[]" gives valid JSON with a game of the wrong kind, "{" makes the whole body
// unreadable.
std::string SaveBody(int64_t id, const std::string& game) {
  return R"({"userGame":{"created_on":0,"id":)" + std::to_string(id) +
         R"(,"maintenance":false,"public":{"PlayerName":"Ada","level":3,"GameBuild":12},"reset":false,)"
         R"("sponsor_parent_id":null,"updated_on":0,"gdpr_acceptance":true,"save_seq":1,"allow_data_sharing":false},)"
         R"("userGameBucket":)" +
         game + R"(,"return_user": true})";
}

// The owner may be given by user ID or by the ID of one of their accounts; the tests use both.
Answer Link(const Player& who, const std::string& owner, int type, const std::string& id) {
  return who.Post("/account/add", R"({"user_id":")" + owner + R"(","account_type":)" + std::to_string(type) +
                                      R"(,"account_id":")" + id + R"(","username":null})");
}

TEST_F(Accounts, ANewPlayerGetsAGameRecordAndTheSameOneAgain) {
  Player player{.Address = Server->Address(), .Device = "d"};
  const Answer login = player.LogIn("1b2c");
  EXPECT_THAT(login.Errors(), IsEmpty());
  EXPECT_EQ(login["userAccount"].ToJson(),
            R"({"user_id":")" + player.UserID + R"(","account_type":6,"account_id":"1b2c","username":"Guest"})");
  EXPECT_GT(player.GameID, 0);

  const Answer user = player.Get("/user");
  EXPECT_EQ(user["user"]["id"].AsText(), player.UserID);
  EXPECT_EQ(user["time"].AsInt64(), Start().ToUnixSeconds());
  EXPECT_EQ(user["serverVersion"].AsInt(), 7);
  EXPECT_TRUE(user["userGame"]["allow_data_sharing"].AsBool());
  EXPECT_FALSE(user["userGameBucket"].Exists());

  // A copy, so that the first token stays in player while the second login replaces the one in
  // again. Both can then be tried side by side.
  Player again = player;
  again.LogIn("1b2c");
  EXPECT_EQ(again.GameID, player.GameID);
  EXPECT_NE(again.Token, player.Token);
  EXPECT_EQ(player.Get("/session").Status(), 200) << "a token outlives the next login, whose reply may be lost";

  Player other{.Address = Server->Address(), .Device = "e"};
  other.LogIn("2c3d");
  EXPECT_NE(other.GameID, player.GameID);
}

TEST_F(Accounts, OnlyItsOwnDeviceWithAValidTokenGetsIn) {
  const Player player = NewPlayer("Ada"), other = NewPlayer("Ben");
  struct Case {
    const char* name;
    std::string device, token;
  };
  // Each case spoils just one half of a valid pair. The last one joins two values that are both
  // valid, but for different players.
  const Case cases[] = {{"no device", "", player.Token},
                        {"no token", player.Device, ""},
                        {"wrong token", player.Device, "wrong"},
                        {"another device", other.Device, player.Token}};
  const char* const gets[] = {
      "/user", "/session", "/mailbox", "/news", "/v2/game-info/global-news", "/account/delete-personal-data"};
  const char* const posts[] = {"/user",    "/account/add", "/coupon/redeem", "/counter/value", "/counter/increment",
                               "/hc/earn", "/hc/spend",    "/hc/initialise", "/log",           "/subscribe"};
  for (const Case& sent : cases) {
    const Player stranger{.Address = player.Address, .Device = sent.device, .Token = sent.token};
    for (const char* path : gets) EXPECT_EQ(stranger.Get(path).Status(), 401) << sent.name << " " << path;
    for (const char* path : posts) EXPECT_EQ(stranger.Post(path, "{}").Status(), 401) << sent.name << " " << path;
  }
  // The paths above include the one that erases a player, and an erased player gets 401 here. So
  // this also shows that none of those requests was carried out under the player's token.
  EXPECT_EQ(player.Get("/user").Status(), 200);
}

TEST_F(Accounts, AGameComesBackAsItWasSavedAfterARestart) {
  const Player player = NewPlayer("Ada");
  // Holds what a careless round trip would damage: 9007199254740993 is 2^53 + 1, which a double
  // would round to ...992, and there are escaped quotes, a letter outside ASCII, a control
  // character, a null and an empty list.
  const std::string game = R"({"big":9007199254740993,"half":0.5,"text":"Ä \"bone\"\u0001","none":null,"list":[1,[]]})";
  const Answer saved = player.Save(1, SaveBody(player.GameID, game));
  EXPECT_THAT(saved.Errors(), IsEmpty());
  EXPECT_EQ(saved["userGame"]["save_seq"].AsInt(), 1);
  EXPECT_EQ(saved["user"]["id"].AsText(), player.UserID);

  const std::string address = Server->Address();
  Restart();
  EXPECT_EQ(Server->Address(), address) << "cached settings hold it";
  const Answer loaded = player.Get("/user");
  // The sent text is parsed and written again before the comparison, so that only the content
  // counts and not how it was spelled.
  EXPECT_EQ(loaded["userGameBucket"].ToJson(), Document::Parse(game).ToJson());
  EXPECT_EQ(loaded["userGame"]["public"].ToJson(), R"({"PlayerName":"Ada","level":3,"GameBuild":12})");
  EXPECT_TRUE(loaded["userGame"]["gdpr_acceptance"].AsBool());
  // A new game starts with sharing allowed and SaveBody sends false, so this can't pass by
  // default.
  EXPECT_FALSE(loaded["userGame"]["allow_data_sharing"].AsBool());
}

TEST_F(Accounts, ARefusedSaveChangesNothing) {
  const Player player = NewPlayer("Ada"), other = NewPlayer("Ben");
  player.Save(5, SaveBody(player.GameID, R"({"kept":1})"));

  // The number must be higher than the stored 5, so both 5 and 4 give error 29. Zero and a game
  // that is no record give 16. The requests after them fail with an HTTP status: someone else's
  // game, unreadable or empty bodies, and one of 9 MiB.
  EXPECT_THAT(player.Save(5, SaveBody(player.GameID, "{}")).Errors(), ElementsAre(29));
  EXPECT_THAT(player.Save(4, SaveBody(player.GameID, "{}")).Errors(), ElementsAre(29));
  EXPECT_THAT(player.Save(0, SaveBody(player.GameID, "{}")).Errors(), ElementsAre(16));
  EXPECT_THAT(player.Save(6, SaveBody(player.GameID, "[]")).Errors(), ElementsAre(16));
  EXPECT_EQ(player.Save(6, SaveBody(other.GameID, "{}")).Status(), 403);
  EXPECT_EQ(player.Save(6, SaveBody(player.GameID, "{")).Status(), 400);
  EXPECT_EQ(player.Save(6, "").Status(), 400);
  EXPECT_EQ(player.Save(6, std::string(9 << 20, ' ')).Status(), 413);

  const Answer loaded = player.Get("/user");
  EXPECT_EQ(loaded["userGameBucket"].ToJson(), R"({"kept":1})");
  EXPECT_EQ(loaded["userGame"]["save_seq"].AsInt(), 5);
  EXPECT_FALSE(other.Get("/user")["userGameBucket"].Exists());
  EXPECT_THAT(player.Save(9, SaveBody(player.GameID, R"({"new":2})")).Errors(), IsEmpty()) << "gaps are fine";
}

TEST_F(Accounts, OnlyASaveThatHoldsTheNewestIsTaken) {
  struct Case {
    const char* name;
    const char* history;
    int64_t sequence;
    std::vector<int> errors;
  };
  // The server holds number 60 of branch b. A history passes if it has b at 60 or beyond, as "a:50
  // b:61" does. In "a:50 b:59 c:99" number 60 falls to c, so the save would overwrite a game it
  // never knew: error 25. "d:80 e:81" passes although it lacks b, because it begins above 60.
  // Number 59 is merely too old and gives 29.
  const Case cases[] = {{"it was loaded", "b:60 c:61", 61, {}},
                        {"it was this device's own, and its answer was lost", "a:50 b:60 c:61", 61, {}},
                        {"the next of the same", "a:50 b:61", 61, {}},
                        {"the server's file is an older one", "d:80 e:81", 81, {}},
                        {"it was another device's", "a:50 c:99", 99, {25}},
                        {"it came after this folder was copied", "a:50 b:59 c:99", 99, {25}},
                        {"a game of an earlier build", ":0 :98 c:99", 99, {25}},
                        {"an earlier build", "", 99, {25}},
                        {"a request that was held up", "a:50 b:59", 59, {29}},
                        {"no history", "b", 99, {16}}};
  for (const Case& sent : cases) {
    // Each case needs a player of its own, since a save that is taken moves the newest number on.
    const Player player = NewPlayer(sent.name);
    EXPECT_THAT(player.Save(60, SaveBody(player.GameID, R"({"newest":1})"), "a:50 b:60").Errors(), IsEmpty());
    const Answer answer = player.Save(sent.sequence, SaveBody(player.GameID, "{}"), sent.history);
    EXPECT_EQ(answer.Errors(), sent.errors) << sent.name;
    EXPECT_EQ(player.Get("/user")["userGameBucket"].ToJson(), sent.errors.empty() ? "{}" : R"({"newest":1})");
  }
}

TEST_F(Accounts, AnEarlierServersFileGoesOn) {
  const Player player = NewPlayer("Ada");
  player.Save(5, SaveBody(player.GameID, R"({"kept":1})"));
  Link(player, player.UserID, 2, "face");
  // The server has to let go of the file before the test opens it. The database below is a
  // temporary that closes at the end of its statement, before the restart.
  Server.reset();
  ServerDatabase(Folder + "/data/server.db").Run("ALTER TABLE users DROP COLUMN save_branch");
  Restart();
  // Neighbours could name that device and that account, too.
  Player neighbour{.Address = player.Address, .Device = player.Device};
  // Device and linked account no longer lead to the old game, so the neighbour begins a new one.
  // The player's own token still works, and the saved game is kept.
  EXPECT_EQ(neighbour.Get("/user/findByDeviceId")["users"].Size(), 0u);
  neighbour.LogIn("face", 2);
  EXPECT_NE(neighbour.GameID, player.GameID);
  EXPECT_EQ(player.Get("/user")["userGameBucket"].ToJson(), R"({"kept":1})");
  // The stored save has no branch name in such a file, and the history's nameless entries up to 5
  // match it.
  EXPECT_THAT(player.Save(6, SaveBody(player.GameID, "{}"), ":0 :5 a:6").Errors(), IsEmpty());
}

TEST_F(Accounts, NeighboursFindNothingInAnEarlierServersFileThatWasOpenedSince) {
  const Player player = NewPlayer("Ada");
  Server.reset();
  // Copies the devices into a second table while the first keeps its rows, which is the state this
  // test needs the next start to deal with.
  ServerDatabase(Folder + "/data/server.db").Run("CREATE TABLE former_devices AS SELECT digest, user FROM devices");
  Restart();
  const Player neighbour{.Address = player.Address, .Device = player.Device};
  EXPECT_EQ(neighbour.Get("/user/findByDeviceId")["users"].Size(), 0u);
  Player back{.Address = player.Address, .Device = "secret"};
  back.LogIn("account of Ada");
  // The second restart shows that the clearing happens once: a device that logged in after the
  // first one is still found.
  Restart();
  EXPECT_EQ(back.Get("/user/findByDeviceId")["users"].Size(), 1u);
}

TEST_F(Accounts, LinkedAccountsLeadToTheSameGame) {
  const Player player = NewPlayer("Ada"), other = NewPlayer("Ben");
  // Here Ada is named by an account ID, in the next line by user ID. Linking the same account
  // twice is no error, linking one that belongs to somebody else is 9, an unknown type is 10, and
  // naming another player as owner is refused with 403.
  EXPECT_THAT(Link(player, "account of Ada", 2, "face").Errors(), IsEmpty());
  EXPECT_THAT(Link(player, player.UserID, 2, "face").Errors(), IsEmpty()) << "once more";
  EXPECT_THAT(Link(other, other.UserID, 2, "face").Errors(), ElementsAre(9));
  EXPECT_THAT(Link(other, other.UserID, 77, "x").Errors(), ElementsAre(10));
  EXPECT_EQ(Link(other, player.UserID, 9, "apple").Status(), 403);

  Player elsewhere{.Address = player.Address, .Device = "new phone"};
  EXPECT_EQ(elsewhere.LogIn("face", 2)["userAccount"]["account_type"].AsInt(), 2);
  EXPECT_EQ(elsewhere.GameID, player.GameID);
  // A type that can't log in is told apart from an empty ID: 10 for the first, 16 for the second.
  EXPECT_THAT(elsewhere.Post("/loginNative", R"({"userId":"a","socialType":0})").Errors(), ElementsAre(10));
  EXPECT_THAT(elsewhere.Post("/loginNative", R"({"userId":"","socialType":6})").Errors(), ElementsAre(16));
}

TEST_F(Accounts, ADeviceFindsItsAccounts) {
  Player player{.Address = Server->Address(), .Device = "shared"};
  player.LogIn("first");
  const int64_t first = player.GameID;
  player.LogIn("apple id", 9);
  NewPlayer("Ben");

  // Has the device but no token, as after the game's own data was lost. This path answers all the
  // same.
  const Player nobody{.Address = player.Address, .Device = player.Device};
  const Document users = nobody.Get("/user/findByDeviceId")["users"];
  ASSERT_EQ(users.Size(), 2u);
  // The later login comes first in the list. Ben's account is on another device and must not raise
  // the count above two.
  EXPECT_EQ(users[1]["userGame"]["id"].AsInt64(), first);
  EXPECT_EQ(users[1]["userAccount"]["account_id"].AsText(), "first");

  // Recovered accounts log in as guests, also those that began elsewhere.
  EXPECT_EQ(users[0]["userAccount"]["account_type"].AsInt(), 6);
  // LogIn is called without a type here, so the ID that was first used with type 9 must now also
  // work for a guest.
  Player recovered = nobody;
  recovered.LogIn(users[0]["userAccount"]["account_id"].AsText());
  EXPECT_EQ(recovered.GameID, player.GameID);
}

TEST_F(Accounts, ANeighbourWhoOnlyLogsInKeepsNobodyOutAndCostsNobodyAGame) {
  // Ada saves a game and Ben doesn't. That is the difference under test: the flood of logins may
  // cost Ben his token but must leave Ada's game alone.
  Player player = NewPlayer("Ada"), early = NewPlayer("Ben");
  player.Save(1, SaveBody(player.GameID, R"({"kept":1})"));
  Player neighbour{.Address = Server->Address(), .Device = "d"};
  for (int i = 0; i < 300; ++i) ASSERT_EQ(neighbour.LogIn("guest " + std::to_string(i)).Status(), 200) << i;
  EXPECT_EQ(player.Get("/user")["userGameBucket"].ToJson(), R"({"kept":1})");

  EXPECT_EQ(early.Get("/user").Status(), 401);
  const int64_t begun = early.GameID;
  early.LogIn("account of Ben");
  EXPECT_EQ(early.GameID, begun) << "what the device has kept still fits";
  Server.reset();
  ServerDatabase database(Folder + "/data/server.db");
  // Of more than 300 games begun without a save, fewer than 100 may remain.
  EXPECT_LT(database.Ask("SELECT COUNT(*) FROM users WHERE save_seq = 0").at(0).Number(0), 100);
}

TEST_F(Accounts, StrangersDoNotFillTheDisk) {
  Player player = NewPlayer("Ada");
  player.Save(1, SaveBody(player.GameID, "{}"));
  Player stranger{.Address = Server->Address(), .Device = "d"};
  int status = 200, games = 0;
  // Ends at the first refusal; the bound of 1000 only keeps the test from running on if none
  // comes. Half of the games are erased at once, and the limit must be reached all the same.
  for (; status == 200 && games < 1000; ++games) {
    status = stranger.LogIn("guest " + std::to_string(games)).Status();
    if (games % 2 == 0) stranger.Get("/account/delete-personal-data");  // which leaves small files behind
  }
  EXPECT_EQ(status, 429);
  EXPECT_LT(games, 200);
  EXPECT_EQ(player.LogIn("account of Ada").Status(), 200) << "who has a game goes on";
  // One second more than a day, after which new games are allowed again.
  Advance(24 * 60 * 60 + 1);
  EXPECT_EQ(stranger.LogIn("tomorrow").Status(), 200);

  const std::string shown =
      "{\"id\":" + std::to_string(stranger.GameID) + ",\"public\":{\"name\":\"" + std::string(100'000, 'x') + "\"}}";
  EXPECT_THAT(stranger.Save(1, "{\"userGame\":" + shown + "}").Errors(), ElementsAre(16));
  // Each round adds a record, a subscription and an account, and the loop after it adds a device
  // and a token per login. With 300 of each sent, every table must stay below 250 rows.
  for (int i = 0; i < 300; ++i) {
    const std::string number = std::to_string(i);
    stranger.Post("/hc/earn", R"({"source":"x","amount":1})");
    stranger.Post("/subscribe", R"({"email":"a@)" + number + R"(.example","lang":"en","list_id":8})");
    stranger.Post("/account/add", R"({"user_id":"tomorrow","account_type":2,"account_id":")" + number + "\"}");
  }
  for (int i = 0; i < 300; ++i) Player{.Address = Server->Address(), .Device = std::to_string(i)}.LogIn("tomorrow");
  Server.reset();
  ServerDatabase database(Folder + "/data/server.db");
  const auto rows = database.Ask(
      "SELECT (SELECT COUNT(*) FROM hc_records), (SELECT COUNT(*) FROM subscriptions), "
      "(SELECT COUNT(*) FROM accounts), (SELECT COUNT(*) FROM devices), (SELECT COUNT(*) FROM tokens)");
  for (std::size_t table = 0; table < 5; ++table) EXPECT_LT(rows.at(0).Number(table), 250) << table;
  // All 300 rounds earned 1, and the sum must be right although fewer than 250 records are left:
  // dropping old records may not lower the balance. The newest user is the stranger, whose game
  // began after the clock moved on.
  EXPECT_EQ(database.Ask("SELECT hc FROM users ORDER BY created_on DESC LIMIT 1").at(0).Number(0), 300);
}

TEST_F(Accounts, OnlyTheServersUserReadsWhatItKeeps) {
  const std::string folder = Folder + "/data";
  const auto modeOf = [](const std::string& path) {
    // Starts zeroed, so a file that doesn't exist yields mode 0 and fails the comparison with
    // 0600.
    struct stat about{};
    stat(path.c_str(), &about);
    return about.st_mode & 0777;
  };
  Server.reset();
  // Opens folder and file to others while the server is down, so that the strict modes can only
  // come from the restart.
  chmod(folder.c_str(), 0755);
  chmod((folder + "/server.db").c_str(), 0644);
  Restart();
  EXPECT_EQ(modeOf(folder), 0700u);
  for (const char* file : {"/server.db", "/server.db-wal"}) EXPECT_EQ(modeOf(folder + file), 0600u) << file;
}

TEST_F(Accounts, ErasingLeavesNothing) {
  Player player = NewPlayer("Ada");
  const Player other = NewPlayer("Ben");
  player.Save(1, SaveBody(player.GameID, R"({"secret":1})"));
  player.Post("/log", R"({"code":0,"userdata":"secret"})");
  player.Post("/subscribe", R"({"email":"secret@example.org","lang":"en","list_id":8})");
  EXPECT_THAT(player.Get("/account/delete-personal-data").Errors(), IsEmpty());

  // The token is void, the device finds no account, and the other player is untouched. Logging in
  // with the same account then begins a game without a save.
  EXPECT_EQ(player.Get("/user").Status(), 401);
  EXPECT_EQ(player.Get("/user/findByDeviceId")["users"].Size(), 0u);
  EXPECT_EQ(other.Get("/user").Status(), 200);
  const int64_t old = player.GameID;
  player.LogIn("account of Ada");
  EXPECT_NE(player.GameID, old) << "ids are never given again: a game may still hold the old one";
  EXPECT_FALSE(player.Get("/user")["userGameBucket"].Exists());
}

TEST_F(Accounts, ASavedGameThatIsNoRecordCountsAsLost) {
  Player player = NewPlayer("Ada");
  player.Save(7, SaveBody(player.GameID, R"({"DogData":1})"));
  Server.reset();
  // An empty list is valid JSON but no record, so the text can be read and still isn't a game.
  // Number 1 is taken afterwards although 7 was stored before.
  ServerDatabase(Folder + "/data/server.db").Run("UPDATE games SET game = '[]'");
  Restart();
  player.Address = Server->Address();
  const Answer user = player.Get("/user");
  EXPECT_FALSE(user["userGameBucket"].Exists());
  EXPECT_EQ(user["userGame"]["save_seq"].AsInt(), 0) << "any copy is newer";
  EXPECT_THAT(player.Save(1, SaveBody(player.GameID, "{}")).Errors(), IsEmpty());
}

TEST_F(Accounts, ARebuiltServerKnowsAPlayerByEachOfTheirAccounts) {
  // Takes the first IDs, so that Ada's differ from those a fresh database would give first.
  // Otherwise the comparison below could hold by chance.
  NewPlayer("Ben");
  const Player before = NewPlayer("Ada");
  before.Post("/account/add", R"({"user_id":"account of Ada","account_type":2,"account_id":"friendly"})");
  Server.reset();
  // Overwrites the database with bytes that are none. The stream is a temporary, so all is written
  // and closed before the restart.
  std::ofstream(Folder + "/data/server.db") << std::string(5000, 'x');
  Restart();
  for (const auto& [account, type] : {std::pair("friendly", 2), {"account of Ada", 6}}) {
    // Only the device is carried over, no ID or token. Both accounts are tried on the same rebuilt
    // server and must lead to one and the same game.
    Player after{.Address = Server->Address(), .Device = before.Device};
    after.LogIn(account, type);
    EXPECT_EQ(after.UserID, before.UserID) << account;
    EXPECT_EQ(after.GameID, before.GameID) << account;
  }
  // The unreadable file must have been set aside in a folder of its own, not deleted.
  EXPECT_TRUE(std::ranges::any_of(std::filesystem::directory_iterator(Folder + "/data"), [](const auto& file) {
    return file.path().filename().string().starts_with("unreadable-") &&
           std::filesystem::exists(file.path() / "server.db");
  }));
}

}  // namespace

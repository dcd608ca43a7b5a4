/*
 * Checks that a player's progress survives mishaps: slow, missing or forgetful servers, damaged
 * files, logouts and play on another device. Most tests follow one path: enter the game, add
 * coins, note the sum, bring about the mishap, enter again and compare. The steps are text
 * commands to the running game that tap windows by their paths, while faults are laid on the
 * backend and stay until they are used up or cleared. Where files are deleted or spoilt, the game
 * or its server is stopped first, so that neither writes them anew.
 */
#include <sys/stat.h>

#include "app/startup/game_load_manager.h"
#include "app/state/data_upgrade_manager.h"
#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "app/state/persistence_manager.h"
#include "backend/server_database.h"
#include "content/texts/i_localisation_manager.h"
#include "economy/controller/beta_gift/beta_reward_manager.h"
#include "engine/outside/device.h"
#include "engine/outside/files.h"
#include "engine/outside/http.h"
#include "platform/accounts/player_account_manager.h"
#include "tests/game/game_fixture.h"

namespace {

using testing::HasSubstr;

const std::string LoginWindow = "LoginUIView/Content/Window/";
const std::string DialogButton = "PopupCanvas/MainContent/PopupWindow/ContentWindow/ButtonPanel";

class NothingLostTest : public GameTest {
 protected:
  static GameServerData& State() { return Scenes::App().Get<GameServerData>(); }
  static int64_t Coins() { return State().Currencies.SoftCurrency(); }
  Backend& Server() { return *Game->GetBackend(); }
  void LogOut() { Play("logout", "until " + LoginWindow + "Choose", "frames 30"); }
  // Starts from the login window's first page, where LogOut ends. The last entry is renamed so
  // that a tap can single it out by name; the list must not be empty, since the code takes its
  // last child unasked.
  void PickLastAccount() {
    Play("tap " + LoginWindow + "Choose/Buttons/LoginButton", "seconds 1",
         "tap " + LoginWindow + "Recover/RecoverButton", "seconds 1");
    Scenes::FindObject(LoginWindow + "Accounts/List/Viewport/Content")->Children().back()->Name = "First";
    Play("tap First", "enter");
  }
};

// One save is held up at the server and the coins are added two frames later, so that save can't
// contain them. Each ending must bring them through without waiting for it.
TEST_F(NothingLostTest, TheLastSaveDoesNotWaitForOneThatIsUnderWay) {
  const std::pair<const char*, std::function<void()>> endings[] = {
      {"a scene's end", [this] { Play("restart"); }},
      {"quitting", [this] { Restart(); }},
      {"a kill in the background", [this] {
         // Losing the focus must itself have kept the coins, because saving is barred before the
         // program restarts.
         Play("focus off");
         const Tracked& blocker = State();
         Get<PersistenceManager>().DisableSave(blocker);  // nothing more is written
         Restart();
       }}};
  Play("enter");
  for (const auto& [name, end] : endings) {
    Server().Add({.Requests = "POST */api/user", .Times = 1, .Delay = 10});
    Get<PersistenceManager>().SaveGame();
    Play("frames 2");
    State().Currencies.IncrementSC(100);
    const int64_t coins = Coins();
    end();
    Play("enter");
    EXPECT_EQ(Coins(), coins) << name;
    // Removes the delay if this ending left it unused, so that it doesn't slow the next one.
    Server().ClearFaults();
    Play("frames 5");
  }
}

// Each mishap spoils the server's database in another way while the server is off. The player must
// come back with the same coins and the same id, and the saves that follow must succeed.
TEST_F(NothingLostTest, AGameOutlivesTheServersDatabase) {
  const std::string database = Folder + "/backend/server.db";
  const std::pair<const char*, std::function<void()>> mishaps[] = {
      {"missing", [&] { Files::Delete(database); }},
      {"empty", [&] { Files::Write(database, ""); }},
      {"no database", [&] { Files::Write(database, std::string(5000, 'x')); }},
      {"a folder",
       [&] {
         // The file has to go first, as neither a folder nor a link can be made where something
         // already has the name.
         Files::Delete(database);
         std::filesystem::create_directory(database);
       }},
      {"a link that leads nowhere",
       [&] {
         Files::Delete(database);
         std::filesystem::create_symlink("nowhere", database);
       }},
      {"folders beside it",
       [&] {
         // SQLite keeps its companion files under these names, so folders there stand in its way
         // although the database itself is whole.
         for (const char* beside : {"-wal", "-shm"}) std::filesystem::create_directory(database + beside);
       }},
      {"with a list for a game", [&] { ServerDatabase(database).Run("UPDATE games SET game = '[]'"); }},
      {"damaged inside", [&] {
         std::string bytes = *Files::Read(database);
         // The first 8192 bytes stay as they are, so the file still looks like a database from its
         // beginning. It must be at least 16384 bytes long, or the fill would run past its end.
         std::fill(bytes.begin() + 8192, bytes.begin() + 16384, 'x');
         Files::Write(database, bytes);
       }}};
  Play("enter");
  LogOut();
  Play("enter");  // not the server's first player
  // The very first player could get the same id from an empty database by chance; a later player's
  // id shows that it was really kept.
  const uint32_t id = Get<PersistenceManager>().UserID();
  for (const auto& [name, happen] : mishaps) {
    State().Currencies.IncrementSC(100);
    const int64_t coins = Coins();
    // The order matters: losing the focus saves the coins, and only then is the server switched
    // off and its file touched.
    Play("focus off", "frames 2", "server off");
    happen();
    Restart();
    EXPECT_THAT(TakeExceptions(), testing::IsEmpty());  // and the log begins anew
    // Turning away once more makes the game save to the mended database, which is what the look
    // into the log is about.
    Play("enter", "focus off", "focus on", "frames 5");
    EXPECT_EQ(Coins(), coins) << name;
    EXPECT_EQ(Get<PersistenceManager>().UserID(), id) << name;
    EXPECT_FALSE(Log->Contains(LogLevel::Plain, "Error on save")) << name;
  }
}

// The server's copy, the account file and the local settings are all deleted, so the player has to
// be found through the login window from what the device still has.
TEST_F(NothingLostTest, TheDevicesGameIsFoundWithoutServerAndAccountFile) {
  Play("enter");
  State().Currencies.IncrementSC(100);
  const int64_t coins = Coins();
  Play("quit");
  End();
  // Each deletion must succeed. Had a file not been there, the test would pass without having
  // taken anything away.
  for (const char* file : {"/backend/server.db", "/PlayerAccountInstance.json", "/LocalData.json"})
    EXPECT_TRUE(Files::Delete(Folder + file)) << file;
  Begin();
  Play("until " + LoginWindow + "Choose", "frames 30", "tap " + LoginWindow + "Choose/Buttons/LoginButton", "seconds 1",
       "tap " + LoginWindow + "Recover/RecoverButton", "seconds 1",
       "tap " + LoginWindow + "Accounts/List/Viewport/Content/Account", "enter");
  EXPECT_EQ(Coins(), coins);
}

TEST_F(NothingLostTest, WhoseGameIsGoneIsToldBeforeANewOneBegins) {
  Play("enter");
  Restart();  // the account file tells of a played game now
  Play("enter", "phone notifications allow", "notifications on", "frames 2", "focus off");
  EXPECT_THAT(Play("phone"), HasSubstr("notification: "));
  Play("quit");
  End();
  // Removes both copies of the game, the server's and the device's, but leaves the account file
  // alone.
  const auto loseGame = [this] {
    Files::Delete(Folder + "/backend/server.db");
    for (const auto& file : std::filesystem::directory_iterator(Folder))
      if (file.path().extension() == ".save") Files::Delete(file.path());
  };
  // The account file is still there, so the start knows that somebody played and says that their
  // game is gone. The second time that file is deleted as well, and the same loss shows only when
  // the player asks for their accounts.
  loseGame();
  Begin();
  Play("until PopupCanvas", "seconds 1");
  EXPECT_THAT(Play("tree PopupCanvas"), HasSubstr("Their game is gone"));
  EXPECT_THAT(Play("phone"), Not(HasSubstr("notification: "))) << "no dog of theirs calls any more";
  Play("tap " + DialogButton, "enter", "quit");
  End();
  loseGame();
  Files::Delete(Folder + "/PlayerAccountInstance.json");
  Begin();
  Play("until " + LoginWindow + "Choose", "frames 30", "tap " + LoginWindow + "Choose/Buttons/LoginButton", "seconds 1",
       "tap " + LoginWindow + "Recover/RecoverButton", "until PopupCanvas", "seconds 1");
  EXPECT_THAT(Play("tree PopupCanvas"), HasSubstr("This phone remembers nobody"));
  Play("tap " + DialogButton, "until " + LoginWindow + "Choose");
}

// The database vanishes under a running game. The next save must lead back to the title and to a
// new login without losing the coins.
TEST_F(NothingLostTest, WhomTheServerHasForgottenIsLoggedInAgain) {
  Play("enter", "server off");
  Files::Delete(Folder + "/backend/server.db");
  Play("server on");
  State().Currencies.IncrementSC(100);
  const int64_t coins = Coins();
  Get<PersistenceManager>().SaveGame();
  Play("until SplashUI", "enter");
  EXPECT_EQ(Coins(), coins);
  // Makes the save that follows the first request on the list, so its status tells whether the new
  // login is accepted.
  Server().ForgetRequests();
  Play("focus off", "frames 5");
  EXPECT_EQ(Server().Requests().at(0).Status, 200);
}

TEST_F(NothingLostTest, NobodyElseGetsAtAGame) {
  End();
  chmod(Folder.c_str(), 0755);  // as earlier builds left it
  Begin();
  Play("enter");
  struct stat about{};
  stat(Folder.c_str(), &about);
  EXPECT_EQ(about.st_mode & 0777, 0700u);

  // Another program that even knows the player's keys.
  const auto account = Get<PlayerAccountManager>().AccountInformation.value();
  // The requests below carry the device's secret and the player's token but come from a plain
  // client outside the game.
  const std::string api = Server().Address() + "/hollowmere/api/", secret = Device::Current().Secret;
  std::vector<int32_t> answers;
  const auto hear = [&](const HttpReply& reply) { answers.push_back(reply.Status); };
  for (const char* path : {"settings", "user", "user/findByDeviceId", "account/delete-personal-data"})
    HttpClient().Send(
        {.Url = api + path,
         .Headers = {{"device-id", secret}, {"Authorization", "Bearer " + account.AccessToken.value_or("")}}},
        hear);
  // Sent without keys and answered with 200, which shows that the four refusals aren't those of a
  // server that refuses everything. The replies may arrive in any order.
  HttpClient().Send({.Url = Server().Address() + "/shelf/home"}, hear);
  Play("frames 5");
  EXPECT_THAT(answers, testing::UnorderedElementsAre(403, 403, 403, 403, 200));

  // A missing token makes value() throw here, which is better than searching for an empty text
  // that every line contains.
  for (const LogLine& line : Log->Lines())
    for (const std::string& key : {secret, account.AccountID, account.AccessToken.value()})
      EXPECT_THAT(line.text, testing::Not(HasSubstr(key)));
}

// Until the player reads it this device saves nothing, or two open ones would take the game from each other for ever.
TEST_F(NothingLostTest, WhoPlayedOnElsewhereIsToldAndGoesOnFromThere) {
  Play("enter");
  const int64_t coins = Coins();
  const auto& account = *Get<PlayerAccountManager>().AccountInformation;
  // With c coins at first, the other device's game is written with c + 100 and this device then
  // drops to c + 50. Ending with c + 100 proves that the newer game was taken and not the local
  // one.
  State().Currencies.IncrementSC(100);
  const std::string newer =
      R"({"errors":[25],"user":{"id":"u"},"userGame":{"id":)" + std::to_string(account.GameUserData->id) +
      R"(,"save_seq":99,"gdpr_acceptance":true},"history":"elsewhere:99","userGameBucket":)" + State().ToJson() + "}";
  State().Currencies.IncrementSC(-50);
  // The save is answered with the wish to reload, and what is then fetched is the game from the
  // other device.
  Server().Add({.Requests = "POST */api/user", .Times = 1, .Errors = {Constants::ERROR_RELOAD}});
  Server().Add({.Requests = "GET */api/user", .Times = 2, .Body = newer});
  Get<PersistenceManager>().SaveGame();
  Play("until " + DialogButton, "seconds 1");
  EXPECT_THAT(Play("tree PopupCanvas"), HasSubstr("You’ve played on another device"));
  Server().ForgetRequests();
  Play("step 250", "seconds 60", "step 20");
  // While the message stays unread, neither a save nor a fetch of the game may leave, even in a
  // whole minute.
  for (const auto& request : Server().Requests()) EXPECT_NE(request.Path, "/hollowmere/api/user");
  Play("tap " + DialogButton, "until SplashUI", "enter");
  EXPECT_EQ(Coins(), coins + 100);
}

// The check is indirect: had the message been lost with the scene, saving would remain barred, and
// the coins added afterwards would be missing after the restart.
TEST_F(NothingLostTest, WhoPlayedOnElsewhereIsToldInTheNextSceneWhenThisOneEndsMeanwhile) {
  Play("enter", "stories real", "seconds 6");
  Server().Add({.Requests = "POST */api/user", .Times = 1, .Errors = {Constants::ERROR_RELOAD}});
  Play("story MackC1P2", "seconds 5", "enter", "seconds 1");
  State().Currencies.IncrementSC(100);
  const int64_t coins = Coins();
  Restart();
  Play("enter");
  EXPECT_EQ(Coins(), coins);
}

TEST_F(NothingLostTest, AGameThatIsSavedOnTheDeviceAloneNeedsNoServer) {
  // These settings take effect with the restart that follows.
  Settings = R"({"SaveLocally": true})";
  Restart();
  Play("enter", "seconds 31");  // so the mail has been asked for too
  EXPECT_FALSE(Get<BetaRewardManager>().RunBetaRewardCheck([] {}));
  State().Currencies.IncrementSC(100);
  const int64_t coins = Coins();
  Play("command givehc 5");
  Restart();
  Play("enter");
  EXPECT_EQ(Coins(), coins);
}

TEST_F(NothingLostTest, TheChoiceThatKeepsAnOldGameIsTheProposal) {
  Play("enter");
  std::string chosen;
  Get<DataUpgradeManager>().OnOptionPopupRequred("POST_BETA_RESET_TITLE", "POST_BETA_RESET_DESC",
                                                 {"POST_BETA_KEEP_GAME_BUTTON", [&] { chosen = "keep"; }},
                                                 {"POST_BETA_RESET_GAME_BUTTON", [&] { chosen = "reset"; }});
  Play("until " + DialogButton, "frames 30");
  // The option that was passed first must be the last button on the panel. Renaming it lets the
  // tap choose it by its place and not by its text.
  Scenes::FindObject(DialogButton)->Children().back()->Name = "Proposal";
  Play("tap Proposal", "frames 30");
  EXPECT_EQ(chosen, "keep");
}

TEST_F(NothingLostTest, SettingsAreWrittenAgainAfterTheirFileWasUnreadable) {
  Play("enter", "quit");
  // Asked for while the game still runs, because the file is spoilt after its end.
  const std::string file = Get<GameLocalData>().SavePath();
  End();
  // The text breaks off before the value, so it can't be read as JSON.
  Files::Write(file, "{\"MusicVolume\":");
  Begin();
  Play("enter");
  Get<GameLocalData>().AudioVolume = 0.25f;
  Get<ILocalisationManager>().UpdateCurrentLanguage(SystemLanguage::French);
  Get<GameLocalData>().ChosenLanguage();
  Get<GameLocalData>().SaveState(false);
  Play("frames 5");
  // A quarter is exact in binary, so it is written without rounding.
  EXPECT_THAT(*Files::Read(file), HasSubstr(R"("AudioVolume":{"_d":0.25})"));
}

// Entering after a logout leads into a new player's game, so the recipe is looked for in a state
// that must have been emptied in between.
TEST_F(NothingLostTest, TheNextPlayerHasNoneOfTheLastOnesRecipes) {
  Play("enter");
  State().RecipeData.UnlockTempRecipe("CINNAMON_BUN");
  LogOut();
  Play("enter");
  EXPECT_FALSE(State().RecipeData.IsRecipeUnlocked("CINNAMON_BUN"));
}

// Both saves are slow and the logout is asked for twice. The coins arrive while it is still
// waiting, so a save that was already under way can't be the last.
TEST_F(NothingLostTest, WhoPlaysOnUntilASlowServerLetsThemOutKeepsThatToo) {
  Play("enter", "seconds 1");
  Server().Add({.Requests = "POST */api/user", .Times = 2, .Delay = 4});
  Play("logout", "seconds 1", "logout", "seconds 1");
  State().Currencies.IncrementSC(100);
  const int64_t coins = Coins();
  Play("until " + LoginWindow + "Choose 20", "frames 30", "tap " + LoginWindow + "Choose/Buttons/LoginButton",
       "seconds 1", "tap " + LoginWindow + "Recover/RecoverButton", "seconds 1",
       "tap " + LoginWindow + "Accounts/List/Viewport/Content/Account", "enter");
  EXPECT_EQ(Coins(), coins);
}

TEST_F(NothingLostTest, AServerThatHangsHoldsNobodyInAndItsLateAnswerThrowsNobodyOut) {
  Play("enter", "seconds 1");
  // This delay is far longer than the test plays, so the login window must appear without an
  // answer.
  Server().Add({.Requests = "POST */api/user", .Times = 2, .Delay = 1000});
  State().Currencies.IncrementSC(100);
  const int64_t coins = Coins();
  Play("logout", "until " + LoginWindow + "Choose 20", "frames 30",
       "tap " + LoginWindow + "Choose/Buttons/NewGameButton", "enter");
  // The new player is in by now. The late answers have two seconds to arrive, and the tap on the
  // settings button needs the game to be still open.
  Server().ClearFaults();
  Play("seconds 2", "tap SettingsButton");
  LogOut();
  PickLastAccount();
  EXPECT_EQ(Coins(), coins);
}

TEST_F(NothingLostTest, WhoLogsOutWithoutAServerFindsTheirGameOnceItIsBackAlsoAfterABeginningAnew) {
  Play("enter", "server off");
  State().Currencies.IncrementSC(100);
  const int64_t coins = Coins();
  Play("seconds 12", "logout");
  for (int i = 0; i < 3; ++i) {
    Play("until " + DialogButton, "seconds 1");
    EXPECT_THAT(Play("tree PopupCanvas"), HasSubstr("The door is stuck")) << "nobody has been looked for";
    // Twice the tap only brings the same message back. On the third pass the server is there
    // before the tap, and the login window can be used again.
    if (i == 2) Play("server on");
    Play("tap " + DialogButton, "seconds 1");
  }
  Play("tap " + LoginWindow + "Choose/Buttons/NewGameButton", "enter");
  State().ProfileData.PlayerName = "Captain";
  // The new game must have another sum, or the last comparison would pass with the wrong account.
  EXPECT_NE(Coins(), coins);
  LogOut();
  PickLastAccount();
  EXPECT_EQ(Coins(), coins);
}

// The list is asked for and held back while the player goes on to a new game. When it comes,
// whether as a list or as a server error, the terms must stay open.
TEST_F(NothingLostTest, AnAccountListThatComesAfterAnotherLoginHasBegunIsDropped) {
  Play("enter");
  for (const int status : {0, 500}) {
    LogOut();
    Server().Add({.Requests = "*/findByDeviceId", .Times = 1, .Delay = 60, .Status = status});
    Get<GameLoadManager>().RetrieveAccountsForDevice();
    Play("tap " + LoginWindow + "Choose/Buttons/NewGameButton", "until " + LoginWindow + "Terms");
    Server().ClearFaults();
    Play("seconds 1");
    ASSERT_TRUE(Scenes::FindObject(LoginWindow + "Terms")->IsActive()) << status;
    Play("enter");
  }
}

}  // namespace

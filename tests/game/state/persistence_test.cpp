/*
 * Checks when the game's state goes to the account server or a local file, when it is read back,
 * and what callers learn if that fails. A test logs in and loads through its fixture, changes
 * State(), asks Persistence() for a save and lets Settle() or Play() run the work, then looks at
 * the requests that reached the simulated server or at the file. Faults are queued on that server
 * before the request they are meant for. Saves go out only after a login whose load has succeeded,
 * so LogInAndLoad() comes before them.
 */
#include "engine/core/data/document.h"
#include "engine/outside/device.h"
#include "engine/outside/disk_room.h"
#include "tests/game/state_fixture.h"

namespace {

using testing::ElementsAre;

class StatePersistence : public StateTest {
 protected:
  // What failed loads or saves leave to those who show it.
  struct Failures : Tracked {
    explicit Failures(Event<const PersistenceErrorEventArgs&>& event) {
      event.Add(*this, [this](const PersistenceErrorEventArgs& failure) { All.push_back(failure); });
    }
    std::vector<PersistenceErrorEventArgs> All;
  };

  std::string SentGame() const { return Document::Parse(Server->Requests().back().Body)["userGameBucket"].ToJson(); }
};

TEST_F(StatePersistence, AGameOutlivesTheProgramAndIsSeenByOthers) {
  const LogRecorder log;
  LogInAndLoad();
  EXPECT_EQ(State().SanctuaryData.Level, 1) << "a reply without a game is a new game";
  State().FromJson(StoredGame(15));
  int saved = 0;
  Play(2);
  Persistence().SaveGame([&] { ++saved; });
  Settle();
  EXPECT_EQ(saved, 1);
  const std::string stored = State().ToJson();
  EXPECT_EQ(SentGame(), stored);
  EXPECT_FLOAT_EQ(State().GameplayData.TotalPlayTimeSeconds, 18342.5f);
  const Document seen = Document::Parse(Server->Requests().back().Body)["userGame"]["public"];
  EXPECT_EQ(seen.ToJson(), R"({"PlayerName":"Willow House","level":8,"GameBuild":22})");

  // The new container starts with a new state, so the equal text below can only come from what the
  // server stored.
  Restart();
  LogInAndLoad();
  EXPECT_EQ(State().ToJson(), stored);
  EXPECT_NE(Persistence().UserID(), 0u);

  LogInAndLoad("somebody else");
  EXPECT_EQ(State().Currencies.HardCurrency(), 0);
  EXPECT_FALSE(State().Currencies.HCServerBalanceSetup);
}

TEST_F(StatePersistence, NothingIsSavedBetweenALoginAndItsLoad) {
  const LogRecorder log;
  LogInAndLoad();
  State().ProfileData.PlayerName = "Willow House";
  Persistence().SaveGame();
  Settle();

  // The account that the device remembers, with its game record.
  Persistence().StartSaveLoop();
  // No load follows this login, and that alone turns saving off, for a direct request as well as
  // for the running loop. Forty seconds outlast the loop's half minute, so it would have saved by
  // then if it were allowed to.
  Login().Login(*Accounts().AccountInformation, nullptr);
  Server->ForgetRequests();
  Persistence().SaveGame();
  Play(40);
  EXPECT_EQ(Saves(), 0);
  EXPECT_TRUE(log.Contains(LogLevel::Warning, "Data invalid, save disabled!"));

  Server->Add({.Requests = "GET */api/user", .Times = 1, .Errors = {5}});
  Persistence().LoadGame(nullptr);
  Play(40);
  EXPECT_EQ(Saves(), 0) << "the load failed";

  Persistence().LoadGame(nullptr);
  Play(40);
  EXPECT_GT(Saves(), 0);
}

// A reply counts as a game when its id isn't 0, no reset or maintenance is flagged and the bucket,
// if given, can be read. A missing or null bucket is a new game. A single error 25, 41 or 43 is
// tolerated, but 41 twice is not.
TEST_F(StatePersistence, WhichRepliesHoldAGame) {
  const LogRecorder log;
  const struct {
    std::string Reply;
    bool IsGame;
  } cases[] = {
      {R"({"userGame":{"id":7},"userGameBucket":{"SaveVersion":15}})", true},
      {R"({"userGame":{"id":7},"userGameBucket":null})", true},
      {R"({"userGame":{"id":7}})", true},
      {R"({"userGame":{"id":7},"errors":[41]})", true},
      {R"({"userGame":{"id":7},"errors":[25]})", true},
      {R"({"userGame":{"id":7},"errors":[43]})", true},
      {R"({"userGame":{"id":7},"errors":[41,41]})", false},
      {R"({"userGame":{"id":7},"errors":[23]})", false},
      {R"({"userGame":{"id":0}})", false},
      {R"({"userGame":{"id":7,"reset":true}})", false},
      {R"({"userGame":{"id":7,"maintenance":true}})", false},
      {R"({"userGame":{"id":7},"user":{"maintenance":true}})", false},
      {R"({"userGame":{"id":7},"userGameBucket":"broken"})", false},
      {R"({"userGame":{"id":7},"userGameBucket":{"Dog)", false},
  };
  for (const auto& [reply, isGame] : cases) {
    Restart();
    Login().Login({}, nullptr);
    Settle();
    // A game with a known name is put in first, so the last check can tell a load that replaced it
    // from a failed one, which must leave it untouched.
    State().FromJson(StoredGame(15));
    const Failures failures(Persistence().OnErrorDuringLoad);
    bool isLoaded = false;
    Server->Add({.Requests = "GET */api/user", .Times = 1, .Body = reply});
    Persistence().LoadGame([&] { isLoaded = true; });
    Settle();
    EXPECT_EQ(isLoaded, isGame) << reply;
    EXPECT_EQ(failures.All.size(), isGame ? 0u : 1u) << reply;
    EXPECT_EQ(State().ProfileData.PlayerName, isGame ? "" : "Willow House") << reply;
  }
}

TEST_F(StatePersistence, AnAnswerToAnOlderLoadIsDropped) {
  const LogRecorder log;
  Login().Login({}, nullptr);
  Settle();
  std::string loaded;
  // Both are asked for before Settle() handles an answer, so the second load supersedes the first,
  // whose continuation never runs.
  Persistence().LoadGame([&] { loaded += "first "; });
  Persistence().LoadGame([&] { loaded += "second "; });
  Settle();
  EXPECT_EQ(loaded, "second ");
}

TEST_F(StatePersistence, RequestsDuringASaveBecomeOneMore) {
  const LogRecorder log;
  Server->SetClock(Now);
  LogInAndLoad();
  const auto wait = [&](double seconds) {
    Clock::Step(seconds);
    MainThread::RunPosted();
  };
  // Runs posted work until the wanted saves have arrived and nothing is pending but replies that
  // the server holds back; its clock must move before those can come.
  const auto settle = [&](int saves) {
    while (Saves() < saves || PendingWork::Count() > Server->LateReplies()) MainThread::RunPosted();
  };
  Server->Add({.Requests = "POST */api/user", .Times = 1, .Delay = 5});
  // The first request goes out and its reply is held back for 5 seconds. The other two merge into
  // one that waits for it, so three requests make two saves once the clock has moved by 10
  // seconds.
  for (int i = 0; i < 3; ++i) Persistence().SaveGame();
  settle(1);
  EXPECT_EQ(Saves(), 1);
  Server->SetClock(Now.AddSeconds(10));
  settle(2);
  Settle();
  EXPECT_EQ(Saves(), 2);

  // One that is never answered is given up after a while.
  Server->Add({.Requests = "POST */api/user", .Times = 1, .Happens = Backend::Mishap::ReplyLost});
  Persistence().SaveGame();
  Settle();
  // 10 seconds after the lost reply the save still counts as under way, so the next request isn't
  // sent. 6 more make 16, which is past the limit, and a new request goes out as the fourth save.
  wait(10);
  Persistence().SaveGame();
  Settle();
  EXPECT_EQ(Saves(), 3);
  wait(6);
  Persistence().SaveGame();
  Settle();
  EXPECT_EQ(Saves(), 4);
}

TEST_F(StatePersistence, AFailedSaveLeavesItsContinuationToWhoeverRepeatsIt) {
  const LogRecorder log;
  LogInAndLoad();
  const Failures failures(Persistence().OnErrorDuringSave);
  int continued = 0;
  const auto save = [&](Backend::Fault fault) {
    fault.Requests = "POST */api/user";
    fault.Times = 1;
    Server->Add(fault);
    Persistence().SaveGame([&] { ++continued; });
    Settle();
  };
  save({.Happens = Backend::Mishap::RequestLost});
  save({.Errors = {23}});
  save({.Body = R"({"userGame":{"id":7,"reset":true}})"});
  EXPECT_EQ(failures.All.size(), 3u);
  EXPECT_EQ(failures.All[1].UserData.errors, std::vector{23});
  EXPECT_EQ(continued, 0);
  // No Settle() follows, as the action runs the kept continuation at once. All[1] is the save that
  // was answered with error 23.
  failures.All[1].InterruptedAction();
  EXPECT_EQ(continued, 1);

  save({.Body = "not JSON"});
  EXPECT_EQ(continued, 2) << "the server has it, and only its answer is lost";
  EXPECT_EQ(failures.All.size(), 3u);

  // A reply from a server of another version than the game has settings of.
  auto& settings = Game->Get<PlatformSettingsManager>();
  settings.Data.emplace().version = 4;
  save({.Body = R"({"userGame":{"id":7},"serverVersion":5})"});
  EXPECT_EQ(failures.All.size(), 4u);
}

TEST_F(StatePersistence, HandlersWriteIntoTheGameBeforeEachSave) {
  const LogRecorder log;
  LogInAndLoad();
  // The handler that throws is logged and passed over; the one after it still runs, and its change
  // is in the game that is sent.
  Persistence().OnPreSave.Add(State(), [] { throw InvalidOperationError("stuck"); });
  Persistence().OnPreSave.Add(State(), [&] { State().UnlockedYarns.emplace_back("MackC1P1"); });
  Persistence().SaveGame();
  Settle();
  EXPECT_TRUE(log.Contains(LogLevel::Error, ": stuck"));
  EXPECT_EQ(Document::Parse(SentGame())["UnlockedYarns"].Size(), 1u);

  struct : Tracked {
  } blocker;
  Persistence().DisableSave(blocker);
  // Blocking twice with the same object counts once, so the single EnableSave() below is enough.
  Persistence().DisableSave(blocker);
  Persistence().SaveGame();
  EXPECT_EQ(Saves(), 1);
  Persistence().EnableSave(blocker);
  Persistence().SaveGame();
  Settle();
  EXPECT_EQ(Saves(), 2);
}

// The refused request must not count as a save under way, or the later one would wait for it and
// never go out.
TEST_F(StatePersistence, WithoutAnAccountNothingIsSavedAndNothingIsStuck) {
  const LogRecorder log;
  Persistence().SaveGame();
  EXPECT_TRUE(log.Contains(LogLevel::Warning, "Attempt to save when not logged in"));
  LogInAndLoad();
  Persistence().SaveGame();
  Settle();
  EXPECT_EQ(Saves(), 1);
}

TEST_F(StatePersistence, TheLoopSavesChangesSoonAndEverythingNowAndThen) {
  const LogRecorder log;
  LogInAndLoad();
  Device::Current().OnLowMemory();
  Play(60);
  EXPECT_EQ(Saves(), 0) << "the loop hasn't begun";

  Persistence().StartSaveLoop();
  Play(0.1);
  EXPECT_EQ(Saves(), 1) << "its first frame saves";
  Play(1);
  // 1 second and then 3.8 make 4.8 since the first save, so the queued change still waits; 0.4
  // more make 5.2, and it goes out at 5. Another 29.5 end 29.7 after that save, just under the
  // half minute, which the next second passes.
  State().SaveState(true);
  Play(3.8);
  EXPECT_EQ(Saves(), 1);
  Play(0.4);
  EXPECT_EQ(Saves(), 2) << "five seconds after the last";
  EXPECT_FALSE(State().SaveQueued);
  Play(29.5);
  EXPECT_EQ(Saves(), 2);
  Play(1);
  EXPECT_EQ(Saves(), 3) << "half a minute after the last";

  Device::Current().OnLowMemory();
  Settle();
  EXPECT_EQ(Saves(), 4);
  Persistence().StopSaveLoop();
  State().SaveState(false);
  Play(60);
  EXPECT_EQ(Saves(), 4);
}

// The save is asked for only while offline. The check that finds the connection again must bring
// it, as no loop runs here.
TEST_F(StatePersistence, TheConnectionBringsASave) {
  const LogRecorder log;
  LogInAndLoad();
  SetConnected(false);
  State().ProfileData.PlayerName = "Willow House";
  Persistence().SaveGame();
  Settle();
  EXPECT_EQ(Saves(), 0);
  SetConnected(true);
  Wait(31);
  Client->CheckConnectionStatus();
  Settle();
  EXPECT_EQ(Document::Parse(SentGame())["ProfileData"]["PlayerName"].AsText(), "Willow House");
}

// Without a server

TEST_F(StatePersistence, ALocalGameIsAFile) {
  const LogRecorder log;
  Build.SaveLocally = true;
  LogInAndLoad();
  State().FromJson(StoredGame(15));
  int saved = 0;
  Persistence().SaveGame([&] { ++saved; });
  EXPECT_EQ(saved, 0) << "it is written while the game goes on";
  Settle();
  EXPECT_EQ(saved, 1);
  const std::string stored = State().ToJson();
  Restart();
  LogInAndLoad();
  EXPECT_EQ(State().ToJson(), stored);
}

TEST_F(StatePersistence, ALocalGameThatFindsNoRoomIsAFailedSave) {
  const LogRecorder log;
  Build.SaveLocally = true;
  LogInAndLoad();
  const Failures failures(Persistence().OnErrorDuringSave);
  std::filesystem::create_directories(PersistenceManager::SavePath() + ".new");  // nothing can be written there
  int continued = 0;
  // A write that fails while there is room isn't reported: the continuation runs and no failure is
  // raised. With no room left the same obstacle makes a failed save, and the count of
  // continuations stays at 1.
  for (const bool isRoomLeft : {true, false}) {
    DiskRoom::Pretended = isRoomLeft;
    Persistence().SaveGame([&] { ++continued; });
    Settle();
    EXPECT_EQ(failures.All.size(), isRoomLeft ? 0u : 1u);
    EXPECT_EQ(continued, 1);
  }
  DiskRoom::Pretended.reset();
}

TEST_F(StatePersistence, ALocalGameThatCannotBeReadIsPutAside) {
  const LogRecorder log;
  Build.SaveLocally = true;
  Files::Write(PersistenceManager::SavePath(), R"({"SaveVersion":15,"Dog)");
  // The load must succeed all the same, since LogInAndLoad() fails the test otherwise. The
  // unreadable text is kept under a name with the date and time, so that the next save doesn't
  // overwrite it.
  LogInAndLoad();
  EXPECT_TRUE(log.Contains(LogLevel::Error, "Failed to Load or Create "));
  Persistence().SaveGame();
  Settle();
  EXPECT_EQ(*Files::Read(PersistenceManager::SavePath()), State().ToJson());
  EXPECT_EQ(*Files::Read(PersistenceManager::SavePath() + ".20260111-120000"), R"({"SaveVersion":15,"Dog)");
}

}  // namespace

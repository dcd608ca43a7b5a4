/*
 * Runs the whole game through starts, restarts, downloads and pauses, and checks what survives
 * them. A restart builds the scene's objects anew, so the tests fetch them with Get again
 * afterwards instead of keeping references across it. Listeners that belong to the test count
 * events, which shows whether something was left over, repeated or lost. The last test is apart
 * from this and follows a milestone to the recipe it unlocks.
 */
#include "app/startup/game_load_manager.h"
#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "app/state/persistence_manager.h"
#include "app/time/tick_manager.h"
#include "app/time/time_manager.h"
#include "content/downloads/dlc_retriever.h"
#include "content/tables/database_manager.h"
#include "engine/draw/late_page.h"
#include "platform/constants.h"
#include "quests/model/unlock_manager.h"
#include "tests/game/game_fixture.h"
#include "tests/game/memory_in_use.h"

namespace {

TEST_F(GameTest, WhoComesBackFindsEverythingAsItWas) {
  Play("enter");
  auto& state = Get<GameServerData>();
  state.ProfileData.PlayerName = "Mrs Tuppence";
  state.Currencies.IncrementSC(350);
  state.SaveState(false);
  // Set after SaveState and without a save of its own here, yet it must be there after the
  // restart. 0.25 has an exact binary form, so it can be compared with EXPECT_EQ.
  Get<GameLocalData>().MusicVolume = 0.25f;
  const uint32_t player = Get<PersistenceManager>().UserID();

  Restart();
  Play("enter");
  EXPECT_EQ(Get<GameServerData>().ProfileData.PlayerName, "Mrs Tuppence");
  EXPECT_EQ(Get<GameServerData>().Currencies.SoftCurrency(), 350);
  EXPECT_EQ(Get<GameLocalData>().MusicVolume, 0.25f);
  EXPECT_EQ(Get<PersistenceManager>().UserID(), player);
}

TEST_F(GameTest, AnEarlyPlayersGiftComesBeforeTheFirstTutorial) {
  Play("tutorials on", "clock 2020-05-12T10:00", "enter", "until PopupBetaGiftUI", "seconds 3");
  // A reference to the live list, so the same name shows it empty while the gift is open and
  // holding START once it is accepted.
  const auto& running = Get<GameServerData>().TutorialData.ActiveTutorials;
  EXPECT_THAT(running, testing::IsEmpty());
  Play("tap AcceptButton", "seconds 5");
  EXPECT_THAT(running, testing::ElementsAre("START"));
}

TEST_F(GameTest, ARestartDuringTheDownloadWaitsForItsEnd) {
  // Holds up one manifest request, so that the restart surely falls within the download; later
  // requests are answered without this delay.
  Game->GetBackend()->Add({.Requests = "GET */_manifest.json", .Times = 1, .Delay = 3});
  Play("until LoginUIView/Content/Window/Terms", "frames 60", "tap LoginUIView/Content/Window/Terms/GDPRButton");
  while (!Scenes::App().Get<DLCRetriever>().InProgress()) Play("frames 1");
  Play("restart", "enter");
  EXPECT_FALSE(Scenes::App().Get<DLCRetriever>().InProgress());
}

// Whatever is made or listened to for a scene ends with it, however the game came to begin anew.
TEST_F(GameTest, ManyRestartsLeaveOneOfEverything) {
  LatePage::AreUsed = false;  // pictures count
  Play("enter");
  struct Counter : Tracked {
    int ticks = 0, loads = 0;
  } counter;
  // Added once, before the restarts. Ten loads from ten rounds mean that the listener outlived
  // each of them and was called once a time.
  Get<GameLoadManager>().OnGameLoadStarted.Add(counter, [&] { ++counter.loads; });
  // Three ways to begin anew: closing the error window, logging out and recovering the account,
  // and a server reply that demands a reload.
  const std::function<void()> restarts[] = {
      [&] {
        Log::Exception("A vase has fallen over");
        Play("until ErrorCanvas/Stage/ErrorWindow/CloseButton", "frames 3",
             "tap ErrorCanvas/Stage/ErrorWindow/CloseButton");
      },
      [&] {
        Play("logout", "until LoginUIView/Content/Window/Choose", "seconds 1",
             "tap LoginUIView/Content/Window/Choose/Buttons/LoginButton", "seconds 1",
             "tap LoginUIView/Content/Window/Recover/RecoverButton",
             "until LoginUIView/Content/Window/Accounts/List/Viewport/Content/Account", "seconds 1",
             "tap LoginUIView/Content/Window/Accounts/List/Viewport/Content/Account");
      },
      [&] {
        // Applies to one request, so the saves after the reload succeed.
        Game->GetBackend()->Add({.Requests = "POST */api/user", .Times = 1, .Errors = {Constants::ERROR_RELOAD}});
        Get<PersistenceManager>().SaveGame();
      }};
  int64_t bytes = 0;
  std::size_t exceptions = 0;
  for (int i = 0; i < 10; ++i) {
    // By now each way has run at least once, so what is made once and kept is already in the
    // figure. The six rounds that follow may add less than 1,000,000 bytes together.
    if (i == 4) bytes = MemoryInUse();
    restarts[i % 3]();
    Play("until SplashUI", "enter");
    exceptions += TakeExceptions().size();  // and the log, which grows
  }
  EXPECT_EQ(counter.loads, 10);
  EXPECT_LT(MemoryInUse() - bytes, 1'000'000);
  // Only the first way logs an exception, and i % 3 picks it in rounds 0, 3, 6 and 9.
  EXPECT_EQ(exceptions, 4u);

  Get<TickManager>().OnTick.Add(counter, [&] { ++counter.ticks; });
  Play("seconds 10");
  // One tick a second; a tick source left from an earlier round would raise the count.
  EXPECT_NEAR(counter.ticks, 10, 1);
}

TEST_F(GameTest, AMinimisedGameStandsStillAndThenHearsHowLongItWasAway) {
  Play("enter", "seconds 2");
  struct : Tracked {
  } listener;
  int ticks = 0;
  std::vector<double> gaps;
  Get<TickManager>().OnTick.Add(listener, [&] { ++ticks; });
  Get<TickManager>().OnApplicationUnpaused.Add(
      listener, [&](DateTime last) { gaps.push_back((Get<TimeManager>().GetTime() - last).TotalSeconds()); });
  Play("focus off");
  const uint64_t frame = Clock::FrameNumber();
  Play("seconds 100");
  // The clock moved on by 100 seconds without a single frame being run.
  EXPECT_EQ(Clock::FrameNumber(), frame);
  Play("focus on", "frames 5");
  // The missed seconds are not made up for with a burst of ticks; the length of the absence comes
  // once, through the unpause event.
  EXPECT_LE(ticks, 1);
  EXPECT_THAT(gaps, testing::ElementsAre(testing::DoubleNear(100, 2)));
}

TEST_F(GameTest, ARecipeIsUnlockedByItsMilestoneToo) {
  Play("enter");
  const auto& recipes = Get<GameServerData>().RecipeData;
  for (const auto* milestone : Get<DatabaseManager>().MilestoneUnlocks.GetAllItemsSynchronous())
    for (const UnlockData& unlock : Get<UnlockManager>().GetUnlocksForMilestone(milestone->ID)) {
      // Skips unlocks that are not recipes and recipes already open, since neither could show a
      // change.
      if (!Get<DatabaseManager>().Recipes.GetItemSynchronous(unlock.ID) || recipes.IsRecipeUnlocked(unlock.ID))
        continue;
      Get<UnlockManager>().UnlockMilestoneTemp(milestone->ID);
      EXPECT_TRUE(recipes.IsRecipeUnlocked(unlock.ID));
      EXPECT_FALSE(recipes.IsRecipeUnlocked(""));
      return;
    }
  // Without this the test would pass with nothing checked if the tables held no such milestone.
  FAIL() << "no milestone opens a recipe";
}

}  // namespace

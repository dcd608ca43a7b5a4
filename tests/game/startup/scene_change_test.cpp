/*
 * Checks that interrupted or failing scene changes leave a playable game, and when a start counts
 * as done.
 */
#include "app/startup/startable_manager.h"
#include "tests/game/game_fixture.h"
#include "ui/i_popup_controller.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

TEST_F(GameTest, ARestartWhileTheSanctuaryIsBeingSetUpLeavesEveryWindowLoadable) {
  Play("enter");
  Restart();
  // The first restart cuts in twelve frames after the view appears, the second one frame after a
  // dialog was asked for.
  Play("until ZoneView", "frames 12", "restart", "enter");
  Get<IPopupController>().ShowDialog({.Title = "OKAY"});
  Play("frames 1", "restart", "enter");
  Get<IPopupController>().ShowDialog({.Title = "OKAY"});
  Play("seconds 1");
  EXPECT_TRUE(Scenes::Find("PopupUI"));
}

TEST_F(GameTest, ASceneThatCannotBeBuiltLeadsBackToTheTitle) {
  Play("enter");
  Get<ISceneLoader>().LoadSceneAsync("Nowhere");
  Play("until SplashUI", "enter");
  EXPECT_THAT(TakeExceptions(), testing::ElementsAre(testing::HasSubstr("Nowhere")));
}

TEST(StartableManagerTest, TheGameHasStartedOnceAllListenersHaveRun) {
  StartableManager start;
  std::vector<bool> seen;
  // Reads the flag from within the event, where it must still be false.
  start.OnGameStarted.Add(start, [&] { seen.push_back(start.IsGameStarted()); });
  start.TriggerGameStart();
  EXPECT_THAT(seen, testing::ElementsAre(false));
  EXPECT_TRUE(start.IsGameStarted());
}

}  // namespace

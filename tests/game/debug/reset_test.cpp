/*
 * Checks the ways in which a player or tester can throw a game away, and that a save which can't
 * be loaded leaves the current one alone. ResetTest first fills the places where something could
 * survive, then looks into each of them after the reset. DemoTest follows the question at the end
 * of the demo's tour through its three answers, and then hands bad saves to the loader.
 */
#include "app/state/game_local_data.h"
#include "app/state/persistence_manager.h"
#include "debug/controller/reset/debug_save_loader.h"
#include "tests/game/debug/debug_fixture.h"
#include "tools/drive/guided/guided_player.h"
#include "tutorial/model/i_tutorial_manager.h"
#include "tutorial/runner/tutorial_node.h"

using namespace testing;

namespace {

class ResetTest : public DebugTest {
 protected:
  ResetTest() : DebugTest(Program::FirstScene, {"LoginBonus"}) {}

  // Leaves a trace in each place that ExpectANewGame looks at: dogs, furniture, a recipe, event
  // data and the music volume. Extend both together. The game is saved at the end, so that a reset
  // which forgets the stored copy is found out by the next start.
  void LiveInAFullHouse(const std::string& settings) {
    StartAs(settings);
    EnterWith({"furnished", "dogs"});
    CloseEverything();
    Get<GameLocalData>().MusicVolume = 0.1f;
    Saved().RecipeData.NewKitchenRecipe = true;
    Get<PersistenceManager>().SaveGame();
    // Without an event in the save, finding none after the reset would prove nothing.
    ASSERT_THAT(Saved().LTEventData.SerializedData, SizeIs(1));
  }
  void ExpectANewGame() {
    EXPECT_EQ(Saved().DogData.ActiveDogs.Count(), 0);
    EXPECT_THAT(Saved().LTEventData.SerializedData, IsEmpty());
    EXPECT_FALSE(Saved().RecipeData.NewKitchenRecipe);
    EXPECT_THAT(Play("state"), Not(HasSubstr("Sofa_Brick5x2")));
    // The volume lives in GameLocalData, apart from the saved game, and so needs a check of its
    // own: 0.1 was set, 0.5 is what a new game has.
    EXPECT_EQ(Get<GameLocalData>().MusicVolume.Value(), 0.5f);
  }
};

TEST_F(ResetTest, TheMenusQuitsAndLeavesNothingOfTheGameBefore) {
  LiveInAFullHouse("developer");
  Choose("DEBUG_RESET_GAME");
  ComeBack();
  ExpectANewGame();
}

TEST_F(ResetTest, TheDemosGoesOnWithANewGame) {
  LiveInAFullHouse("demo");
  Tap("ResetButton");
  TapText("PopupCanvas", "Yes");
  Play("enter");
  ExpectANewGame();
  // The first check saw the running game; after a restart the same must hold for what was stored.
  Restart();
  Play("enter");
  ExpectANewGame();
}

class DemoTest : public DebugTest {};

TEST_F(DemoTest, TheFirstTutorialsCleanUpRunsOnceUnlessTheAnswerIsYes) {
  StartAs("demo");
  EnterWith({"every_piece", "mack"});
  Play("phone notifications allow");
  // The rounds share one game, so "Yes" has to come last: it removes Mack, whom the other two
  // answers must leave in place.
  for (const std::string answer : {"Later", "cross", "Yes"}) {
    struct : Tracked {
      int32_t count = 0;
    } cleanUps;
    auto& tutorials = Get<ITutorialManager>();
    // Switched off by hand, so that finding the quests active later can only be the work of this
    // round's answer.
    Saved().ComputerData.RoutineQuestData.QuestsActive = false;
    Play("tutorial COLLECT_DONATIONS");
    tutorials.OnTutorialStarted.Add(
        cleanUps, [&](const TutorialNode& started) { cleanUps.count += started.ID == "TUTORIAL_POST_TUTORIAL"; });
    GuidedPlayer(*Player).PlayUntil([] { return !Saved().TutorialData.IsActive("COLLECT_DONATIONS"); });
    EXPECT_THAT(Play("until PopupCanvas", "seconds 1", "text DialogText"), HasSubstr("That was the tour"));
    EXPECT_FALSE(Saved().ComputerData.RoutineQuestData.QuestsActive);

    // "cross" isn't the text of a button but stands for closing the window, which must count as
    // "Later".
    answer == "cross" ? Tap("PopupWindow/CloseButton") : TapText("PopupCanvas", answer);
    Play("seconds 1", "enter");
    // "Later" and the cross start the clean-up once, switch the quests on and keep the one dog.
    // "Yes" gives 0 clean-ups, no quests and no dogs.
    EXPECT_EQ(cleanUps.count, answer == "Yes" ? 0 : 1) << answer;
    EXPECT_EQ(Saved().ComputerData.RoutineQuestData.QuestsActive, answer != "Yes") << answer;
    EXPECT_EQ(Saved().DogData.ActiveDogs.Count(), answer == "Yes" ? 0 : 1) << answer;
  }
}

TEST_F(DemoTest, ASaveThatCantBeLoadedChangesNothing) {
  EnterWith({});
  EXPECT_FALSE(Scenes::Current().GetContainer().Find<DebugSaveLoader>());
  // The name is in the table, so the refusal comes from the missing developer settings and not
  // from the lookup.
  DebugSaveLoader(Scenes::Current().GetContainer(), {{"Empty", "{}"}}).LoadSave("Empty");
  EXPECT_TRUE(HasLogged("Dev tools disabled", LogLevel::Warning));

  StartAs("developer");
  EnterWith({"mack"});
  // "Torn" breaks off in the middle of a key. "Empty" is readable, but it is asked for as "empty":
  // names are compared with their case. Had it been found, Mack would be gone.
  DebugSaveLoader loader(Scenes::Current().GetContainer(), {{"Torn", R"({"DogData": {"Act)"}, {"Empty", "{}"}});
  loader.LoadSave("Torn");
  loader.LoadSave("empty");
  Play("seconds 1");
  EXPECT_TRUE(HasLogged("'Torn' can't be read", LogLevel::Error));
  EXPECT_TRUE(HasLogged("Save not found with name 'empty'", LogLevel::Error));
  EXPECT_TRUE(Saved().DogData.GetDog("DOG001"));
  EXPECT_FALSE(Game->IsOver());
}

}  // namespace

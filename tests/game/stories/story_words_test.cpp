/*
 * Runs the words a story may use, commands and functions alike, against the live game and checks
 * what they return, how long they hold the story and what they change. Single commands go straight
 * to the view's command callback, while expressions are compiled into a one-line scene whose
 * result is read from the runner's variables. Both work on the same game state, so the rows of a
 * table build on one another and their order matters. Two tests play whole stories, and the first
 * of these restarts the game to see what was saved.
 */
#include "content/stories/story_words.h"

#include "engine/sound/sounds.h"
#include "engine/story/story_runner.h"
#include "quests/model/letters/i_quest_manager.h"
#include "stories/model/i_yarn_function_loader.h"
#include "stories/view/runner/yarn_spinner_view.h"
#include "tests/game/stories/story_fixture.h"
#include "tools/pack/stories/story_checker.h"

namespace {

using testing::AllOf;
using testing::Contains;
using testing::ContainsRegex;
using testing::ElementsAre;
using testing::Field;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;
using enum UnlockStages;

class StoryWords : public StoryTest {
 protected:
  static YarnSpinnerView& Bridge() {
    return *Scenes::FindObject("DogInteractionCanvas/DogInteractionUIView")->Get<YarnSpinnerView>();
  }
  // As a story would send it, past the compiler; answers how many seconds the story would have stood still.
  double Send(const std::string& command) {
    // Shared with the callback, which may outlive this call when the loop below gives up at 10
    // seconds.
    const auto isDone = std::make_shared<bool>(false);
    Bridge().YarnRunable.RunCommandCallback({command}, [isDone] { *isDone = true; });
    double seconds = 0;
    // The flag is looked at before each frame, so a command that ends within the first frame costs
    // one step, and one that answers inside the call itself costs 0.
    for (; !*isDone && seconds < 10; seconds += Player->Step()) Player->RunFrame();
    return seconds;
  }
  // An expression of a story, in any scene.
  static std::string Evaluate(const std::string& expression) {
    // Leaves every callback uncalled, so a scene with a line, options or a command would stop
    // there. The scene below has just a set, which needs no presenter. Declared before the runner
    // so that it is destroyed after it.
    struct Nobody : IStoryPresenter {
      void RunLine(const StoryLine&, const IStoryLineProvider&, Callback<>) override {}
      void RunOptions(const StoryOptionSet&, const IStoryLineProvider&, Callback<int32_t>) override {}
      void RunCommand(const StoryCommand&, Callback<>) override {}
    } nobody;
    StoryRunner runner;
    runner.SetPresenter(nobody);
    runner.Add(std::make_shared<StoryProgram>(CompileStory({{"", "scene A\n  set $it = " + expression}}, {}).Program));
    // The functions have to be known before StartDialogue, because the expression is worked out
    // within that call and its result is read right after it.
    Get<IYarnFunctionLoader>().YarnFunctionLoader(runner);
    runner.StartDialogue("A");
    return runner.GetVariableStorage().GetValue("$it").AsText();
  }
  // In the order of unlocking and with repeats kept, so a post unlocked twice shows up twice.
  static std::vector<std::string> Posts() {
    std::vector<std::string> ids;
    for (const StoryElement& post : State().ProfileData.UnlockedStories) ids.push_back(post.ID);
    return ids;
  }
};

TEST(Rehearsal, PassesTheChecksAndHasEveryWord) {
  const References references = References::OfPacked("assets", CONTENT_FOLDER);
  EXPECT_THAT(CheckStories("tests/data/stories", {"assets", "stories", references}), IsEmpty());
  const std::string script = Files::Read("tests/data/stories/Rehearsal.story").value();
  // A word added to the list of commands fails here until the rehearsal uses it. The closing set
  // holds "]" and a space, so "[Wait]" and "[Wait 1]" count for Wait, but a longer word that
  // begins with Wait does not.
  for (const StoryCommandWord& command : StoryCommands())
    EXPECT_THAT(script, ContainsRegex("\\[(meanwhile )?" + std::string(command.Name) + "[] ]"));
  // The character in front keeps a name from being found at the end of a longer one, and the
  // parenthesis keeps it from being found at the start.
  for (const StoryFunctionWord& function : StoryFunctions())
    EXPECT_THAT(script, ContainsRegex("[ ({]" + std::string(function.Name) + "\\("));
}

TEST_F(StoryWords, TheRehearsalPlaysThroughAndWhatItChangedIsSaved) {
  // Taken before the story, since the takings and gems are checked as differences: 30 coins and 2
  // gems more.
  const int32_t coins = State().Currencies.SoftCurrency(), gems = State().Currencies.HardCurrency();
  Play("stories tests/data/stories", "story MackC1P2");
  // A fresh log, so that the exact list of errors below covers the playing and not the loading.
  Log.emplace();
  EXPECT_THAT(Play("tell 1"), AllOf(HasSubstr("I will. Bagel can help."), HasSubstr("Takings: " + ToText(coins + 30))));
  EXPECT_THAT(Said(), ElementsAre("hat True True", "dogs 1 True", "locks True True", "things True False",
                                  "world True True 1", "bravo"));
  EXPECT_THAT(Logged(LogLevel::Error), ElementsAre("Incorrect amount of data for setting font asset",
                                                   "Incorrect amount of data for setting font asset"));
  EXPECT_THAT(Deeds, Contains("REHEARSED"));
  EXPECT_THAT(State().TutorialData.ActiveTutorials, Contains("CRAFTING"));
  Play("seconds 3");
  EXPECT_THAT(Play("sounds"), AllOf(Not(HasSubstr("event:/Story/")), Not(HasSubstr("DogStory"))));

  // From here on the state is what the game loaded again, so a change that was made but not saved
  // fails.
  Restart();
  Play("step 100", "enter");
  const DogModel &mack = Dog(), &bagel = Dog("DOG006");
  EXPECT_THAT(mack.CompletedQuestYarns, ElementsAre("MackC0P0", "MackC1P1", "MackC1P2"));
  EXPECT_THAT(mack.SkinNames, ElementsAre("01", "Neck01"));
  for (const DogModel* dog : {&mack, &bagel})
    EXPECT_THAT((std::array{dog->UnlockedBreed, dog->UnlockedPersonality, dog->UnlockedDogCoat, dog->UnlockedSex,
                            dog->UnlockedDescription}),
                testing::Each(Hidden));
  EXPECT_EQ(mack.GetUnlockStageForFavID("food_fav"), Hidden);
  EXPECT_EQ(bagel.GetUnlockStageForFavID("toy_fav"), Hidden);
  EXPECT_EQ(bagel.UnlockedAdoption, Hidden);
  EXPECT_EQ(bagel.UnlockedItems, 2);
  EXPECT_EQ(bagel.UnlockedPettingActions, 1);
  EXPECT_THAT(Posts(), ElementsAre("DOG001_SC01_SCS02", "DOG001_SC01_SCS03", "Rehearsal", "DOG006_SC01_SCS01"));
  EXPECT_THAT(State().UnlockedYarns, ElementsAre("MackC1P4"));
  EXPECT_EQ(State().Inventory.GetItemCount("FOOD_CAN"), 14);
  EXPECT_EQ(State().Currencies.HardCurrency(), gems + 2);
  EXPECT_TRUE(Get<IQuestManager>().GetPreloadedQuestByID("StoryVet"));
}

TEST_F(StoryWords, TheTitleShowsTheStorysOwnDogAndAllIsInThePlayersLanguage) {
  // Another dog than the story's own, so a title taken from the current dog would show.
  Get<GameLocalData>().CurrentDog = "DOG002";
  Play("language Japanese", "stories tests/data/stories", "story MackC1P2");
  Play("until DogInteractionCanvas/DogInteractionUIView/SafeAreaFitter/TitleScreen");
  EXPECT_EQ(Play("text TitleScreen/PartTitle"), "位置について");
  EXPECT_THAT(Play("listen"), HasSubstr("マックの役は<i>じゅうたん</i>"));
  EXPECT_THAT(Logged(LogLevel::Warning), Not(Contains(HasSubstr("Mack_Snapshot"))));
}

TEST_F(StoryWords, CommandsHoldTheStoryAsLongAsTheyShouldAndWrongOnesOnlyLog) {
  // Brings in the dog that the Move rows need and leaves the story at a line, so the view is there
  // to take commands.
  BeginStory("[AddDog DOG001]\nReady.");
  Play("listen");
  // Already past Hidden, to see that UnlockDogBreed does not set it back.
  Dog().UnlockedBreed = Displayed;
  constexpr double AFrame = 0.1;
  // An empty logged means that the log is not checked. Extra spaces don't count, and a wait of 1
  // second ends a frame later, at 1.1. The last word of Move releases the story when it is true in
  // any case of letters; "perhaps" on FadeLight counts as false and holds it. Names of commands
  // and dogs do depend on case. An unlock with a wrong dog still holds for 5.1 seconds, but a post
  // that is already there takes one frame.
  const struct {
    std::string command;
    double seconds;
    std::string logged = {};
  } cases[] = {
      {"Wait   1 ", 1.1},
      {"Move DOG001 OnScreenLeft 2 false", 2},
      {"Move DOG001 OnScreenRight 2 TRUE", AFrame},
      {"FadeLight 808080 1 perhaps", 1.1},
      {"", AFrame, "Unknown command "},
      {"wait 1", AFrame, "Unknown command wait"},
      {"Wait 1 true", AFrame, "Not enough data for wait"},
      {"Wait soon", AFrame, "Unabled to parse wait time: 'soon'"},
      {"AddDog", AFrame, "No DogID passed in (AddDog)"},
      {"RemoveToy", AFrame, "Incorrect amount of data for RemoveToy"},
      {"UnlockDogDescription DOG001", AFrame, "Incorrect amount of data for unlock dog description"},
      {"UnlockDogSex dog001", 5.1, "dog001 is not a dog ID"},
      {"UnlockDogPersonality DOG002", 5.1, "DOG002 is not unlocked"},
      {"UnlockDogBreed DOG001", 5.1},
      {"UnlockStoryElement DOG001 SC01_SCS01", 5.1},
      {"UnlockStoryElement DOG001 SC01_SCS01", AFrame},
  };
  for (const auto& [command, seconds, logged] : cases) {
    SCOPED_TRACE(command);
    // Covers what was thrown before this command, so a failure here can belong to the row above.
    EXPECT_THAT(TakeExceptions(), IsEmpty());
    // The narrow margin tells one frame from none or two; the wide one allows for a few frames at
    // the end of a fade or move.
    EXPECT_NEAR(Send(command), seconds, seconds == AFrame ? 0.01 : 0.25);
    if (!logged.empty()) EXPECT_THAT(Log->Lines(), Contains(Field(&LogLine::text, logged)));
  }
  EXPECT_EQ(Dog().UnlockedBreed, Displayed);
  EXPECT_EQ(Dog().UnlockedSex, Locked);
  EXPECT_EQ(Dog().UnlockedDescription, Locked);
  // Sent twice, posted once, unlike the function of the same name in the next test.
  EXPECT_THAT(Posts(), ElementsAre("DOG001_SC01_SCS01"));

  Bridge().DialogueRunnerInstance().GetVariableStorage().SetValue("$n", 3);
  // Plain words lose their brackets and "$n" becomes 3. An inner bracket drops what stood before
  // it in the outer one, here "lost", and a bracket left open drops the rest of the text.
  EXPECT_EQ(Bridge().CheckVariables("[$n] of [all], [lost[$n]] and [the rest"), "3 of all, 3 and ");
  EXPECT_NEAR(ParseDouble(Bridge().CheckVariables("[$time]")).value(), Clock::Time(), 0.01);
}

TEST_F(StoryWords, FunctionsAtTheirEdges) {
  State().Currencies.SetHardCurrency(3);
  Dog().SkinNames = {"01", "Hat01"};
  Dog().UnlockedBreed = Displayed;
  // Operands run from left to right, so GetHC sees what IncrementHC did: with 3 gems, -3.5 is
  // refused and leaves 3, while -3 leaves 0. Amounts lose their fraction, so 12.9 cans are 12 and
  // -2.7 is stored as -2. A variable that was not set reads as 0. Functions with nothing to tell
  // give an empty text.
  const std::pair<std::string, std::string> cases[] = {
      {R"(GetLoyalty("DOG002"))", "0"},
      {R"(GetCurrentSkin("DOG001") + GetCurrentSkin("DOG002"))", "01|Hat01|"},
      {R"(IsCurrentSkin("DOG002", "01") or IsSkinUnlocked("DOG002", "01") or IsQuestYarnCompleted("DOG002", "A"))",
       "False"},
      {R"(IncrementHC(-3.5) + " " + GetHC())", "False 3"},
      {R"(IncrementHC(-3) + " " + GetHC())", "True 0"},
      {R"(IncrementInventory("FOOD_CAN", 12.9) and not IncrementInventory("FOOD_CAN", 13))", "True"},
      {R"(IsTimeOfDay("dawn") and not IsTimeOfDay("Night"))", "True"},
      {R"(ChooseRandomString() + ChooseRandomString("a"))", "a"},
      {R"(SetVariable("v", -2.7) + "" + GetVariable("v") + " " + GetVariable("never"))", "-2 0"},
      {R"(UnlockDogBreed("DOG001"))", ""},
      {R"(UnlockStoryElement("DOG001", "A") + "" + UnlockStoryElement("DOG001", "A"))", ""},
      {R"(GiveReward("SC", "") + "" + GiveReward("Bones", "", 1) + AdoptDog("CAT"))", ""},
      {R"(PlaySound("event:/Story/Rain") + " " + PlaySound("event:/Story/Fire"))", "1 2"},
      {R"(StopSound(0) + "" + StopSound(3) + StopSound(1.5))", ""},
  };
  for (const auto& [expression, value] : cases) EXPECT_EQ(Evaluate(expression), value) << expression;
  EXPECT_EQ(State().Inventory.GetItemCount("FOOD_CAN"), 12);
  // The function does set Displayed back to Hidden, where the command leaves it.
  EXPECT_EQ(Dog().UnlockedBreed, Hidden);
  EXPECT_THAT(Posts(), ElementsAre("DOG001_A", "DOG001_A"));
  EXPECT_THAT(Logged(LogLevel::Error), Contains("Missing Yarn GiveReward Parameters (2/3 parameters))"));
  EXPECT_THAT(Logged(LogLevel::Warning), Contains("Yarn attempted to give Unknown RewardType:Bones ()"));
  // Rain was sound 1 and Fire sound 2. StopSound(1.5) is cut to 1 and ends Rain; 0 and 3 match
  // neither.
  EXPECT_THAT(Play("seconds 4", "sounds"), AllOf(HasSubstr("Story/Fire"), Not(HasSubstr("Story/Rain"))));
}

}  // namespace

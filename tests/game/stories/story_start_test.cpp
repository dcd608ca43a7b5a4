/*
 * Follows a story from the request to play it to the record that it was told. A request goes
 * through YarnPlayer or a scripted command, the stage reports its start and finish as events, and
 * the dog or the event keeps the mark. Each test writes its own script, or uses a set of stories,
 * then compares the events in Deeds, the log and the saved state. Refused, broken and interrupted
 * stories are covered as well, since these must leave no mark.
 */
#include "engine/draw/late_page.h"
#include "stories/controller/runner/dog_yarn_spinner_controller.h"
#include "stories/controller/scene/dog_interaction_controller.h"
#include "stories/controller/yarn_player.h"
#include "stories/model/i_event_yarn_saved_state.h"
#include "tests/game/memory_in_use.h"
#include "tests/game/stories/story_fixture.h"

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;
using testing::Pair;

using StoryStart = StoryTest;

TEST_F(StoryStart, OnlyTheFirstRequestCountsAndADogTakesNothingOfAnEventsLeftovers) {
  Write("scene MackC1P2\n  Mine.\n  [CloseDialogue]\nstory Fair\n  Theirs.\n  [CloseDialogue]\n");
  GameLocalData& device = Get<GameLocalData>();
  // An event's request still lies on the device when the dog's story is asked for. It must not be
  // played, and it has to be wiped, which the comparison with an empty CustomYarnData checks.
  device.Yarn = {.YarnID = "Own", .NodeID = "Fair", .AssetBundleID = "fair", .EventUniqueID = "FAIR"};
  ASSERT_TRUE(Get<YarnPlayer>().PlayYarn("MackC1P2", "DOG001"));
  EXPECT_FALSE(Get<YarnPlayer>().PlayYarnForEvent("FAIR", "fair", "Own", "Fair"));
  EXPECT_THAT(Logged(LogLevel::Warning),
              Contains("Attempted to play Yarn(Own, ) when Yarn(MackC1P2) has already been queued!"));

  EXPECT_EQ(Play("listen"), "Mine.");
  Get<DogInteractionController>().GetChildController<DogYarnSpinnerController>()->LoadYarnFileWithoutDog();  // late
  EXPECT_EQ(WriteJson(device.Yarn), WriteJson(CustomYarnData()));
  Play("enter");
  EXPECT_THAT(Dog().CompletedQuestYarns, Contains("MackC1P2"));
  EXPECT_THAT(Deeds, ElementsAre("YARN_START_MackC1P2", "YARN_FINISH_MackC1P2", "YARN_FINISH_ANY"));
}

TEST_F(StoryStart, TheEndIsReportedOnTheStageAndRecordedWhenItGoes) {
  BeginStory("Hello.");
  Dog().StoryInteractionAvailable = true;
  std::vector<std::string> seen;
  // Notes the state at the moment of each event, which can't be seen afterwards. By the finish the
  // dog no longer waits, but the story isn't marked as told yet; that follows when the stage goes.
  Get<InteractionEventManager>().OnEventObserved.Add(*this, [&](std::string_view id, int32_t) {
    seen.push_back(Format("{0} waits={1} told={2}",
                          {id, Dog().StoryInteractionAvailable.Value(), Dog().IsQuestYarnCompleted("MackC1P2")}));
  });
  Play("tell");
  EXPECT_THAT(seen,
              ElementsAre("YARN_START_MackC1P2 waits=True told=False", "YARN_FINISH_MackC1P2 waits=False told=False",
                          "YARN_FINISH_ANY waits=False told=False"));
  EXPECT_TRUE(Scenes::Find("WoofBookDetailUI"));
  EXPECT_THAT(Dog().CompletedQuestYarns, ElementsAre("MackC0P0", "MackC1P1", "MackC1P2"));
}

TEST_F(StoryStart, ARestartInTheMiddleLeavesItUntoldAndItsDogIsAdoptedOnce) {
  // The adoption comes before "Half.", so it outlives the restart although the story stays untold.
  // The second telling runs the same command again and must still leave two dogs, not three.
  BeginStory("do AdoptDog(\"DOG006\")\ndo SetQuestYarnCompleted(\"DOG006\", \"BagelC0P0\")\nHalf.\nWhole.");
  Play("listen", "restart", "enter");
  EXPECT_FALSE(Dog().IsQuestYarnCompleted("MackC1P2"));
  EXPECT_THAT(Deeds, Not(Contains("YARN_FINISH_ANY")));
  EXPECT_TRUE(State().DogData.GetDog("DOG006"));

  Play("story MackC1P2", "enter");
  EXPECT_TRUE(Dog().IsQuestYarnCompleted("MackC1P2"));
  EXPECT_EQ(State().DogData.ActiveDogs.Count(), 2);
}

TEST_F(StoryStart, WhatCannotBePlayedLeadsBackUnrecordedAndIsRefusedFromThenOn) {
  Write("scene MackC1P2\n  go MackC1P2\nscene MackC1P3\n  do Debug(1)\n");
  // Each request is accepted once, fails with its reason and is then refused. The refusal is for
  // the whole request, not for the YarnID: MackC1P2 fails first for its missing scene and is still
  // accepted for DOG001 in the next case.
  const std::pair<CustomYarnData, std::string> cases[] = {
      {{}, "Attempt to play null yarn"},
      {{.DogID = "DOG001"}, "Unable to find next yarn for dog DOG001"},
      {{.DogID = "DOG001", .YarnID = "Nothing"}, "Specified Yarn (Nothing) record not found"},
      {{.YarnID = "Gone", .NodeID = "A", .AssetBundleID = "zones"}, "Unable to load Yarn file Gone from Bundle zones"},
      {{.YarnID = "MackC1P2", .NodeID = "Nowhere"}, "has no scene Nowhere"},
      {{.DogID = "DOG001", .YarnID = "MackC1P2"}, "round in circles"},
      {{.DogID = "DOG001", .YarnID = "MackC1P3"}, "ended without CloseDialogue"}};
  for (const auto& [request, reason] : cases) {
    SCOPED_TRACE(reason);
    // The capture gives the structured binding a name of its own, because not every compiler lets
    // a lambda capture one directly.
    const auto play = [&request = request] {
      YarnPlayer& player = Get<YarnPlayer>();
      return request.DogID.empty() ? player.PlayCustomYarn(request) : player.PlayYarn(request.YarnID, request.DogID);
    };
    ASSERT_TRUE(play());
    EXPECT_THAT(Play("tell"), HasSubstr(reason));
    EXPECT_FALSE(play());
  }
  EXPECT_THAT(Dog().CompletedQuestYarns, ElementsAre("MackC0P0", "MackC1P1"));
  EXPECT_THAT(Deeds, Not(Contains(HasSubstr("YARN_FINISH"))));
}

TEST_F(StoryStart, AnArrivalThatIsBrokenDoesNotLoopAndIsTriedAgainInTheNextRun) {
  Write("scene BagelC0P0\n  go BagelC0P0\n");
  Play("command adddog DOG006 false", "tell", "seconds 10");
  // A single start in over 10 seconds shows that the arrival isn't begun again and again after it
  // breaks.
  EXPECT_THAT(Deeds, ElementsAre("YARN_START_BagelC0P0"));
  EXPECT_THAT(Logged(LogLevel::Warning), Not(Contains(HasSubstr("broken"))));

  // Other stories and a new run: the failure isn't remembered across the restart, so the arrival
  // is told and recorded this time.
  Stories = "short";
  Restart();
  Play("step 100", "enter", "tell");
  EXPECT_THAT(Dog("DOG006").CompletedQuestYarns, ElementsAre("BagelC0P0"));
}

struct EventState : IEventYarnSavedState {
  // The transparent std::less<> lets the map be searched with a string_view, without building a
  // string for each lookup.
  std::map<std::string, std::string, std::less<>> Values;
  std::vector<std::string> Played;

  std::string GetYarnValue(std::string_view name) const override {
    // A name that isn't set gives an empty text and isn't added to the map, so the test can
    // compare Values exactly.
    return Values.contains(name) ? Values.find(name)->second : "";
  }
  void SetYarnValue(std::string_view name, std::string value) override { Values[std::string(name)] = value; }
  void ResetYarnToDefaults() override { Values.clear(); }
  std::vector<std::string> GetAllYarnKeys() const override { return {}; }
  bool IsYarnCompleted(std::string_view node) const override { return std::ranges::count(Played, node) > 0; }
  void SetCompletedPlayed(std::string_view node) override { Played.emplace_back(node); }
};

TEST_F(StoryStart, OnlyTheEventWhoseStoryItIsKeepsItsVariablesAndThePlayedMark) {
  Write(R"(story Fair
  set $EVENT_Cakes = $EVENT_Cakes + 3
  set $event_own = 1
  do Debug($EVENT_Cakes + " " + $event_own)
  [CloseDialogue]
scene MackC1P2
  go Fair
)");
  EventState fair, other;
  fair.Values["$EVENT_Cakes"] = "4";
  // Both targets are registered each time the stage loads, for the dog's story too. What keeps
  // them apart is therefore the event that a story is played for, not who has registered.
  Scenes::OnLoaded.Add(*this, [&](Scene& scene) {
    if (scene.Name() != "DogInteractionScene") return;
    scene.GetContainer().Get<DogInteractionController>().RegisterVariableStorageTarget("FAIR", fair);
    scene.GetContainer().Get<DogInteractionController>().RegisterVariableStorageTarget("OTHER", other);
  });
  Play("story Own Fair FAIR", "enter");
  EXPECT_THAT(Deeds, ElementsAre("YARN_START_Fair", "YARN_FINISH_Own", "YARN_FINISH_ANY"));
  Play("story MackC1P2", "enter");
  // Played for FAIR, the story finds 4 and makes it 7. Reached through Mack's scene, it starts
  // from nothing and gets 3, while the event keeps its 7. The name $event_own, in small letters,
  // isn't saved with the event.
  EXPECT_THAT(Said(), ElementsAre("7 1", "3 1"));
  EXPECT_THAT(fair.Values, ElementsAre(Pair("$EVENT_Cakes", "7")));
  EXPECT_THAT(fair.Played, ElementsAre("Fair"));
  EXPECT_THAT(other.Values, IsEmpty());
  EXPECT_THAT(other.Played, IsEmpty());
}

TEST_F(StoryStart, TenStoriesInARowLeaveMemoryFlat) {
  LatePage::AreUsed = false;  // pictures count
  // Nothing in the script stops the looping emote or the rain, so the end of each story has to let
  // go of them.
  Write(R"(story Short
  [SetBackground zones Story_Gate]
  [AddDog DOG006]
  [AddNPC vet VET_calm (1,0) 1]
  [meanwhile PlayEmote Heart DOG006 Heart true]
  do PlaySound("event:/Story/Rain")
  Once more.
  [CloseDialogue]
)");
  int64_t bytes = 0;
  for (int story = 0; story < 10; ++story) {
    // The first three stories may load things that stay, so measuring starts after them. The other
    // seven together may add less than a million bytes, about 143,000 each.
    if (story == 3) bytes = MemoryInUse();
    Play("story Own Short", "enter");
  }
  EXPECT_LT(MemoryInUse() - bytes, 1'000'000);
}

}  // namespace

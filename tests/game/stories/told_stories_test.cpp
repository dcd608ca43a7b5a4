/*
 * Plays the game's real stories from start to end, once for each side of their choices, and checks
 * what is remembered of them. Each test hears a story out, or breaks it off, and then looks at the
 * dog's completed stories, its unlock state and whether a story starts again after the game was
 * closed.
 */
#include "engine/outside/files.h"
#include "engine/outside/phone/local/local_analytics_service.h"
#include "tests/game/dogs/dog_life_fixture.h"

namespace {

using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

// The game's own stories, along one side of their choices.
class ToldStories : public DogLifeTest, public testing::WithParamInterface<std::string> {
 protected:
  // The name is also kept in the fixture; the tests repeat "step 100" after a restart, but not
  // this.
  ToldStories() { Play("stories " + (Stories = "real"), "step 100"); }

  static const std::vector<std::string>& ToldBy(std::string_view dog) {
    return Get<GameServerData>().DogData.GetDog(dog)->CompletedQuestYarns;
  }
  // The parameter picks the option: with "2" the second text must follow the "> " of the chosen
  // answer.
  void HearOut(const std::string& first, const std::string& second) {
    EXPECT_THAT(Play("tell " + GetParam()), AllOf(HasSubstr("> " + (GetParam() == "1" ? first : second)),
                                                  Not(HasSubstr("error: ")), Not(HasSubstr("warning: "))));
  }
};

TEST_P(ToldStories, MackArrivesByHimselfAndOnlyOnce) {
  // Nothing is tapped, so the story has to begin by itself.
  Play("enter", "command adddog DOG001 false");
  HearOut("Ask to see upstairs.", "Let him lead.");
  EXPECT_EQ(Dog("DOG001").UnlockState, DogUnlockStates::InCrate);
  EXPECT_THAT(Files::Read(LocalAnalyticsService::Path()).value(),
              AllOf(HasSubstr("YarnStarted_MackC0P0"), HasSubstr("YarnComplete_MackC0P0")));
  Restart();
  // Five seconds in the game scene would be enough for a second telling to show.
  Play("step 100", "enter", "seconds 5");
  EXPECT_EQ(Scenes::Current().Name(), "GameScene");
  EXPECT_THAT(ToldBy("DOG001"), ElementsAre("MackC0P0"));
}

TEST_P(ToldStories, BagelTellsHisAtATapAndAgainAfterAKill) {
  const auto tapCrate = [this] {
    const std::string crate = "ZoneView/Dogs/Crate";
    Play("look " + crate);
    // The offset is added in the world, before the change to screen coordinates, so "look" has to
    // move the camera first.
    Play("tap " + OnScreen(Vector2(Scenes::FindObject(crate)->Position()) + Vector2{150, 100}));
  };
  Play(R"(load {"DogData": {"ActiveDogs": {"_items": [{"ID": "DOG006", "CompletedQuestYarns": ["BagelC0P0"]}]}}})");
  tapCrate();
  // Breaks off after two lines, before the story is complete, so it must not count as told.
  Play("listen", "tap DialogueBG", "listen", "focus off", "seconds 1");
  End();
  Begin();
  Play("step 100", "enter");
  EXPECT_THAT(ToldBy("DOG006"), ElementsAre("BagelC0P0"));
  EXPECT_TRUE(Dog("DOG006").StoryInteractionAvailable);

  tapCrate();
  HearOut("Pull, gently.", "Butter the sides.");
  EXPECT_THAT(ToldBy("DOG006"), ElementsAre("BagelC0P0", "BagelC1P1"));
  EXPECT_EQ(Dog("DOG006").UnlockState, DogUnlockStates::InWorld);
}

// Texts, since they are appended to "tell ".
INSTANTIATE_TEST_SUITE_P(Choice, ToldStories, testing::Values("1", "2"));

}  // namespace

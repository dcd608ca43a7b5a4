/*
 * Loads each of the testers' saves through the debug menu and lets the guided player go on with it
 * for a minute without an error in the log. Each parameter names a save, what it must contain and
 * the day on which it is loaded. The same event save comes up on two days, since its dates have to
 * follow the clock.
 */
#include <regex>

#include "app/time/time_manager.h"
#include "tests/game/debug/debug_fixture.h"
#include "tools/drive/guided/guided_player.h"

using namespace testing;

namespace {

struct TestersGame {
  std::string name;
  int32_t level, dogs;
  bool hasEvent = false;
  std::string day = "2026-05-12";  // on which it is loaded
};
// GoogleTest finds this by its name and signature. The day is printed too, as two of the games
// share a name.
void PrintTo(const TestersGame& game, std::ostream* out) { *out << game.name << " on " << game.day; }

class TesterSaveTest : public DebugTest, public WithParamInterface<TestersGame> {
 protected:
  TesterSaveTest() : DebugTest(Program::FirstScene, {"BakeOff"}) {
    // The clock is set before the game starts, so that nothing has seen another day yet.
    Play("clock " + GetParam().day + "T11:00");
    StartAs("developer");
  }
};

TEST_P(TesterSaveTest, IsLoadedFromTheMenuAndPlayed) {
  EnterWith({});
  Choose("LOAD_TESTING_SAVE");
  Pick(GetParam().name);
  ComeBack();
  EXPECT_EQ(Saved().SanctuaryData.Level.Value(), GetParam().level);
  EXPECT_EQ(Saved().DogData.ActiveDogs.Count(), GetParam().dogs);
  EXPECT_TRUE(Saved().TutorialData.IsCompleted("COLLECT_DONATIONS"));
  // Matches points that begin with a digit from 1 to 9: 120 counts as an event in progress, 0
  // doesn't.
  EXPECT_EQ(std::regex_search(Play("seconds 3", "events"), std::regex("_eventPoints\":[1-9]")), GetParam().hasEvent);
  if (GetParam().hasEvent) {
    const TimeSpan since = Get<TimeManager>().GetTime() - Saved().DogData.GetDog("DOG001")->DateOfAdoption;
    EXPECT_THAT(since.TotalDays(), AllOf(Gt(0), Lt(7))) << "its dates have moved with it";
  }
  GuidedPlayer player(*Player);
  // Measured on the game's clock, which Act has to move on for the loop to end.
  for (const double end = Clock::Time() + 60; Clock::Time() < end;) player.Act();
  EXPECT_FALSE(HasLogged("", LogLevel::Error));
}

INSTANTIATE_TEST_SUITE_P(All, TesterSaveTest,
                         Values(TestersGame{"After the first tutorial", 1, 2}, TestersGame{"Level 5", 5, 4},
                                TestersGame{"Highest level, every dog", 30, 14, false, "2027-06-01"},
                                TestersGame{"In the middle of an event", 8, 6, true},
                                TestersGame{"In the middle of an event", 8, 6, true, "2026-12-30"}));

}  // namespace

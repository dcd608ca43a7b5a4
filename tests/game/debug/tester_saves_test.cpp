#include "tests/game/debug/debug_fixture.h"
#include "tools/drive/guided/guided_player.h"

using namespace testing;

namespace {

struct TestersGame {
  std::string name;
  int32_t level, dogs;
  bool hasEvent = false;
};
void PrintTo(const TestersGame& game, std::ostream* out) { *out << game.name; }

class TesterSaveTest : public DebugTest, public WithParamInterface<TestersGame> {
 protected:
  TesterSaveTest() : DebugTest(Program::FirstScene, {"BakeOff"}) { StartAs("developer"); }
};

TEST_P(TesterSaveTest, IsLoadedFromTheMenuAndPlayed) {
  EnterWith({});
  Choose("LOAD_TESTING_SAVE");
  Pick(GetParam().name);
  ComeBack();
  EXPECT_EQ(Saved().SanctuaryData.Level.Value(), GetParam().level);
  EXPECT_EQ(Saved().DogData.ActiveDogs.Count(), GetParam().dogs);
  EXPECT_TRUE(Saved().TutorialData.IsCompleted("COLLECT_DONATIONS"));
  EXPECT_EQ(Play("events").find(":500") != std::string::npos, GetParam().hasEvent) << "the bake-off's points";
  GuidedPlayer player(*Player);
  for (const double end = Clock::Time() + 60; Clock::Time() < end;) player.Act();
  EXPECT_FALSE(HasLogged("", LogLevel::Error));
}

INSTANTIATE_TEST_SUITE_P(All, TesterSaveTest,
                         Values(TestersGame{"After the first tutorial", 1, 2}, TestersGame{"Level 5", 5, 4},
                                TestersGame{"Highest level, every dog", 30, 14},
                                TestersGame{"In the middle of an event", 5, 4, true}));

}  // namespace

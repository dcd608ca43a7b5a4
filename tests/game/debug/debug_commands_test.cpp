/*
 * Runs debug commands straight through the command manager, without the console, and reads the
 * result from the saved game. Good lines are run as one batch whose effects add up, and bad lines
 * must throw and leave the state as it was.
 */
#include "app/commands/command_manager.h"
#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "engine/core/log/errors.h"
#include "tests/game/game_fixture.h"

namespace {

class DebugCommandsTest : public GameTest {
 protected:
  DebugCommandsTest() { Play("enter"); }
  // An error thrown by a command reaches the caller, which lets the tests expect it.
  static void Run(const std::string& line, const Callback<>& done = {}) {
    Get<CommandManager>().ExecuteCommand(line, done);
  }
};

TEST_F(DebugCommandsTest, TheyChangeTheSavedGame) {
  auto& game = Get<GameServerData>();
  const int32_t coins = game.Currencies.SoftCurrency(), gems = game.Currencies.HardCurrency();
  for (const char* line : {"GiveSC 100", "givesc/-30", "givehc 7", "setlevel 4", "giveitem FLAV_HONEY 3",
                           "giveitem FLAV_HONEY -1", R"(givejson {"id": "COLOR_RED", "quantity": 5})", "clearaccum",
                           "minusclaim 90", "donationtest 1 2 3", "skipdays 1.5", "skiptime 3600", "givereward SC SC 9",
                           "givereward SC sc 50", "givereward Bed_Mack4x2 Furniture 2"})
    Run(line);
  // The coins are 100 - 30 + 9 = 79. The reward line with a small "sc" adds nothing, so its 50 is
  // missing from the sum.
  EXPECT_EQ(game.Currencies.SoftCurrency(), coins + 79);
  EXPECT_EQ(game.FurnitureInventory.GetCount("Bed_Mack4x2"), 2);
  EXPECT_EQ(game.Currencies.HardCurrency(), gems + 7);
  EXPECT_EQ(game.SanctuaryData.Level.Value(), 4);
  EXPECT_EQ(game.Inventory.GetItemCount("FLAV_HONEY"), 2);
  EXPECT_EQ(game.Inventory.GetItemCount("COLOR_RED"), 5);
  // A day and a half is 36 hours, and 3600 seconds add one more.
  EXPECT_EQ(Get<TimeManager>().GetCheatedTime().TotalHours(), 37);
  // The skipped time is taken back first, so that it doesn't count towards the 90 seconds set by
  // minusclaim.
  Run("resettime");
  EXPECT_EQ(game.DonationData.SecondsSinceLastCollect(), 90);
}

TEST_F(DebugCommandsTest, ABadLineThrowsAndChangesNothing) {
  const std::string before = Play("state");
  for (const char* line : {"givesc", "givesc  100", "givehc 3000000000", "giveitem FLAV_HONEY", "setlevel two",
                           "skiptime nan", "skipdays 5000000", "skipdays -200000", "skipdays 1e30", "minusclaim 3e10",
                           "donationtest", "donationtest 1 soon"}) {
    // The callback reports a failure if a bad line is completed after all. The state is compared
    // with the text taken before the loop, so changes can't pile up unnoticed from line to line.
    EXPECT_THROW(Run(line, [] { ADD_FAILURE() << "completed"; }), ArgumentError) << line;
    EXPECT_EQ(Play("state"), before) << line;
  }
}

TEST_F(DebugCommandsTest, TheyEndWithTheSanctuary) {
  // Two frames after the restart the splash scene is still running, and the commands of the
  // sanctuary must be gone.
  Play("restart", "frames 2");
  ASSERT_EQ(Scenes::Current().Name(), "SplashScene");
  EXPECT_FALSE(Get<CommandManager>().HasCommand("givesc"));
}

}  // namespace

/*
 * Checks that what a level lists is open at that level and above, and is closed again when the
 * level falls below it.
 */
#include "quests/model/unlock_manager.h"
#include "tests/game/game_fixture.h"

namespace {

using LevelUpTest = GameTest;

TEST_F(LevelUpTest, EveryLevelUpToTheSanctuarysOpensWhatItLists) {
  const auto hasCat = [] { return Get<UnlockManager>().IsUnlocked("VIDEO_CAT", false); };  // at level 4
  Play(R"(load {"SanctuaryData":{"Level":{"_d":5}}})");
  EXPECT_TRUE(hasCat());
  Play("command setlevel 4");
  EXPECT_TRUE(hasCat());
  Play("command setlevel 3");
  EXPECT_FALSE(hasCat());
  // Jumps from 3 to 7, so level 4 must count without being stopped at.
  Play("command setlevel 7");
  EXPECT_TRUE(hasCat());
}

}  // namespace

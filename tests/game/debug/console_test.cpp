/*
 * Types into the debug console as a developer would and checks its history, its errors and which
 * keys it keeps to itself. The last test runs the game with its shipped settings, where the tools
 * stay hidden but the commands exist.
 */
#include "app/commands/command_manager.h"
#include "engine/scene/widgets/text_field.h"
#include "tests/game/debug/debug_fixture.h"

namespace {

class ConsoleTest : public DebugTest {
 protected:
  static bool IsOpen() { return IsShown("DebugConsole/SafeArea/Panel"); }
  static std::string Line() { return Script::FindShown("DebugConsole/SafeArea/Panel/Input").Get<TextField>()->Text(); }
  void Run(const std::string& line) { Play("type " + line, "key Return"); }
};

TEST_F(ConsoleTest, ALineIsRunFailsWithItsHelpAndIsFetchedBack) {
  StartAs("developer");
  Play("enter", "key Q");
  const int32_t gems = Saved().Currencies.HardCurrency();
  Run("givehc 7");
  EXPECT_EQ(Saved().Currencies.HardCurrency(), gems + 7);
  Run("SetLevel");
  EXPECT_TRUE(HasLogged("A word is missing", LogLevel::Error));
  EXPECT_FALSE(HasLogged("Usage: setlevel", LogLevel::Error));
  // Return on an empty line adds nothing to the history, as the walk below shows.
  Play("key Return");
  Run("setlevel");
  EXPECT_TRUE(HasLogged("Usage: setlevel <level>", LogLevel::Error));

  EXPECT_EQ(Line(), "");
  // Up goes from the newest line to the oldest, then to an empty line, and then starts again at
  // the newest. Lines keep the case in which they were typed.
  for (const char* line : {"setlevel", "SetLevel", "givehc 7", "", "setlevel"}) {
    Play("key Up");
    EXPECT_EQ(Line(), line);
  }
  Play("key Down", "key Down");
  EXPECT_EQ(Line(), "givehc 7");

  // From "givehc 7" three steps down pass "SetLevel" and "setlevel" and end on the empty line, so
  // the next text isn't added to an old one.
  Play("key Down", "key Down", "key Down");
  for (const char* line : {"woof", "help (", "givejson {", "givepack NO_SUCH_PACK", "savecurrent"}) {
    EXPECT_THAT(TakeExceptions(), testing::IsEmpty());
    Run(line);
    EXPECT_TRUE(HasLogged("", LogLevel::Error)) << line;
  }
}

TEST_F(ConsoleTest, KeysThatAreMeantForItReachNothingElse) {
  StartAs("developer");
  // The first Q opens the console. The second is typed into it and must not close it.
  Play("enter", "key Q", "key Q", "key M", "key C", "move 500,500");
  EXPECT_TRUE(IsOpen());
  EXPECT_FALSE(HasLogged("#MOVEDEBUG#") || HasLogged("CoordPosition"));

  Play("key Escape", "seconds 1");
  EXPECT_FALSE(IsOpen() || IsShown("PopupCanvas"));
  // After a tap elsewhere Q is no longer typed into the line, and closes the console.
  Play("key Q", "tap 540,900", "key Q");
  EXPECT_FALSE(IsOpen());
  Play("key Q");
  Tap("DebugConsole/SafeArea/Panel/CloseButton");
  EXPECT_FALSE(IsOpen());
  Play("key Escape", "until PopupCanvas");
}

TEST_F(ConsoleTest, APlayerSeesNoneOfTheToolsButHasTheCommandsOnce) {
  Play("step 50", "enter");
  // Commands registered again without the old ones being removed would be logged as duplicates
  // after one of these restarts.
  for (int32_t i = 0; i < 10; ++i) Play("restart", "enter");
  Play("key Q", "key M", "key C", "tap 72,454", "tap 72,572", "seconds 1");
  EXPECT_FALSE(IsOpen());
  for (const char* tool : {"DebugButton", "ResetButton", "DebugMenuCanvas", "PopupCanvas", "Warnings", "FrameRate"})
    EXPECT_FALSE(IsShown(tool)) << tool;
  EXPECT_FALSE(HasLogged("#MOVEDEBUG#") || HasLogged("CoordPosition"));
  EXPECT_FALSE(HasLogged("duplicate command", LogLevel::Error));
  EXPECT_TRUE(Get<CommandManager>().HasCommand("givesc"));
}

}  // namespace

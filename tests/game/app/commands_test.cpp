/*
 * Checks how typed command lines are split, matched and run, and how long a command stays
 * registered. Commands are added for an owner with a delegate that notes its name and words, and
 * the tests then execute lines and look at those notes or at the log. Names are matched in lower
 * case when a line is run, and a command goes away with its owner.
 */
#include <gmock/gmock.h>

#include "app/commands/command_manager.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class CommandsTest : public testing::Test {
 protected:
  CommandDelegate Noting(const std::string& name) {
    // The name is copied into the delegate because the argument is gone by the time the command
    // runs.
    return [this, name](const std::vector<std::string>& words, const Callback<>& onComplete) {
      ran = name;
      said = words;
      onComplete();
    };
  }
  struct Service : Tracked {
  } owner;
  CommandManager commands;
  std::string ran;
  std::vector<std::string> said;
};

TEST_F(CommandsTest, ALineIsSplitAtEachBlankAndSlash) {
  commands.AddCommand(owner, "GiveSC", Noting("givesc"));
  int completed = 0;
  const Callback<> onComplete = [&] { ++completed; };
  // Two blanks in a row leave an empty word between them. The command itself stays the first word,
  // spelled as it was typed.
  commands.ExecuteCommand("GIVESC  100/Now", onComplete);
  EXPECT_THAT(said, ElementsAre("GIVESC", "", "100", "Now"));
  EXPECT_EQ(completed, 1);
  // An empty line is ignored: it neither throws nor completes. A leading blank, by contrast, makes
  // the first word empty and is refused below.
  commands.ExecuteCommand("", onComplete);
  EXPECT_EQ(completed, 1);

  for (const auto& [line, word] : {std::pair("Nothing here", "Nothing"), std::pair(" givesc", "")}) {
    try {
      commands.ExecuteCommand(line, onComplete);
      FAIL() << line;
    } catch (const ArgumentError& error) {
      EXPECT_EQ(error.what(), std::string("No command found for: ") + word);
    }
  }
}

TEST_F(CommandsTest, ACommandLivesAsLongAsItsServiceWants) {
  commands.AddCommand(owner, "SetLevel", Noting("old"), "old help");
  // Names are stored in lower case, but HasCommand and RemoveCommand compare them as given, so the
  // removal below finds nothing.
  EXPECT_FALSE(commands.HasCommand("SetLevel"));
  commands.RemoveCommand("SetLevel");
  EXPECT_TRUE(commands.HasCommand("setlevel"));
  {
    const LogRecorder log;
    // A duplicate is reported as an error, yet it replaces both the delegate and the help text.
    commands.AddCommand(owner, "setLEVEL", Noting("new"), "new help");
    EXPECT_TRUE(log.Contains(LogLevel::Error, "Attempted to add duplicate command: setlevel"));
  }
  commands.ExecuteCommand("setlevel 3");
  EXPECT_EQ(ran, "new");
  EXPECT_EQ(commands.TryGetHelpForCommand("setlevel 3"), "new help");
  EXPECT_EQ(commands.TryGetHelpForCommand("nothing"), std::nullopt);

  // A command may take itself away, as one does that restarts the game.
  commands.AddCommand(owner, "restart",
                      [this, text = std::string(100, 'x')](const auto&, const Callback<>& onComplete) {
                        // The delegate reads its captured text after removing itself, so the
                        // manager has to keep it alive until the call returns. A hundred
                        // characters are too many for the usual small-string buffer, so the text
                        // lives on the heap.
                        commands.RemoveCommand("restart");
                        ran = text;
                        onComplete();
                      });
  commands.ExecuteCommand("restart");
  EXPECT_EQ(ran, std::string(100, 'x'));
  EXPECT_FALSE(commands.HasCommand("restart"));
}

TEST_F(CommandsTest, HelpSearchesNamesAndTexts) {
  commands.AddCommand(owner, "unlock", nullptr, "opens a feature");
  commands.AddCommand(owner, "lock", nullptr, "The reverse of UNLOCK");
  commands.AddCommand(owner, "adddog", nullptr);
  // A command without a delegate can be run without throwing.
  commands.ExecuteCommand("unlock");
  const auto help = [&](std::string_view line) {
    const LogRecorder log;
    commands.ExecuteCommand(line);
    return log.Lines().at(0).text;
  };
  // The search ignores case and covers the help texts, which is how "lock" is found. Results come
  // in the order of adding, not of the alphabet.
  EXPECT_EQ(help("Help/unlock"), "unlock:\r\nopens a feature\r\n\r\nlock:\r\nThe reverse of UNLOCK\r\n\r\n");
  // The search word is a regular expression.
  EXPECT_EQ(help("help ^add.*g$"), "adddog:\r\n\r\n\r\n");
  EXPECT_THAT(help("HELP"),
              testing::AllOf(testing::StartsWith("help:\r\nLists all commands.\n"), testing::HasSubstr("adddog")));
}

TEST_F(CommandsTest, ACommandEndsWithItsOwner) {
  const LogRecorder log;
  {
    const Service gone;
    commands.AddCommand(gone, "adddog", Noting("gone"), "adds a dog");
  }
  EXPECT_FALSE(commands.HasCommand("adddog"));
  EXPECT_THROW(commands.ExecuteCommand("adddog"), ArgumentError);
  commands.ExecuteCommand("help dog");
  // The name is free again, so a next owner can take it without the duplicate error.
  commands.AddCommand(owner, "adddog", Noting("next scene's"));
  commands.ExecuteCommand("adddog");
  EXPECT_EQ(ran, "next scene's");
  EXPECT_FALSE(log.Contains(LogLevel::Plain, "adds a dog"));
  EXPECT_FALSE(log.Contains(LogLevel::Error, "duplicate"));
}

}  // namespace

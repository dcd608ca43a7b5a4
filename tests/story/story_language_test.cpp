/*
 * Checks the story language from its text to what the player is shown. The played tests load a
 * script, run scene A through the fixture and compare the recorded requests, while the compiler
 * tests look only at the problems or places that Compile returns. Load replaces the runner, so
 * functions and number formats have to be set after it and before Play.
 */
#include "story_fixture.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// A spoken line is followed by a "." request unless it says (no pause) or options come next. In a
// command a space within a value is shown as an underscore, and an empty or unset value as a lone
// underscore, so the words can still be told apart.
TEST_F(StoryTest, APlayGetsItsPausesFlagsAndSpeakers) {
  Load(R"(# A comment.
scene A
  [meanwhile Move DOG001   (1,-2) 2]  # another
  [Title "The empty bowl" "a b" ""]
  The bowl was <color=#ff0000>empty</color>. (no pause)
  .
  if true
    VET: Who else has a key?
  choose
    Ask Mack.
      set $asked = true
      \and so I did \{twice\}.
    Skip
    Wait up.
      Then?
      go Night
  [Move {$asked} x{1 + 2}y {$never}]
scene Night
  choose
    Sleep.
)");
  const auto opening = {"[Move DOG001 (1,-2) 2 true]",
                        "[Title The_empty_bowl a_b _]",
                        "The bowl was <color=#ff0000>empty</color>.",
                        ".",
                        "<color=#112233>Dr Osei</color>  Who else has a key?",
                        "|Ask Mack.|Skip|Wait up."};
  const auto after = [&](std::vector<std::string> rest) {
    return rest.insert(rest.begin(), opening.begin(), opening.end()), rest;
  };
  // Choice 0 runs its own block and then goes on below the options. The backslashes keep "and" and
  // the braces as plain text.
  EXPECT_EQ(Play({0}), after({"and so I did {twice}.", ".", "[Move True x3y _ false]", "end"}));
  // Choice 2 leaves through go, so the Move below the options is not reached.
  EXPECT_EQ(Play({2, 0}), after({"Then?", "|Sleep.", "end"}));
}

// Count(2, "top") calls Count(1, "below top"), which goes to Last. As go replaces the running
// scene, the end of Last returns straight to Count(2), whose own $name and $n are untouched: "top
// 2". Back in A, $n was never set and shows as an underscore. The first script has Windows line
// ends on purpose of the same test.
TEST_F(StoryTest, CalledScenesHaveTheirOwnArgumentsAndReturn) {
  Load("scene A\r\n  call Count(2, \"top\")\r\n  [Add {$n}]\r\n", R"(
scene Count($n, $name)
  if $n == 0
    return
  else if $n == 1
    go Last($name)
  else
    call Count($n - 1, "below {$name}")
  [Add {$name} {$n}]
scene Last($what)
  [Add last {$what}]
)");
  EXPECT_THAT(Play(), ElementsAre("[Add last below_top]", "[Add top 2]", "[Add _]", "end"));
}

// A plus adds when a number meets something that reads as a number, and joins otherwise: "3" + 1
// is 4, but "3" + "1" is 31. A comparison binds tighter than not, and and tighter than or. Throw
// proves that the right side isn't called once the left side has decided.
TEST_F(StoryTest, Expressions) {
  const std::pair<std::string, std::string> cases[] = {{"1 + 2 * 3 - -1", "8"},
                                                       {"(1 + 2) * 3 % 5", "4"},
                                                       {"8 / 2 / 2 - 1 - 0.5", "0.5"},
                                                       {"1 / 0", "0"},
                                                       {"\"a\" + 1", "a1"},
                                                       {"\"3\" + 1", "4"},
                                                       {"3 + \" \" + 1", "3_1"},
                                                       {"\"3\" + \"1\"", "31"},
                                                       {"$unset + 1", "1"},
                                                       {"\"3\" == 3", "True"},
                                                       {"\"x\" == 0", "False"},
                                                       {"\"False\" == false", "True"},
                                                       {"$unset == null", "True"},
                                                       {"\"10\" > \"9\"", "True"},
                                                       {"not 1 == 2 and 2 >= 2", "True"},
                                                       {"true or false and false", "True"},
                                                       {"false and Throw()", "False"},
                                                       {"1 or Throw()", "True"},
                                                       {"Twice(Twice(2)) != 8", "False"}};
  for (const auto& [expression, value] : cases) {
    Load("scene A\n  [Add {" + expression + "}]");
    _runner->AddFunction("Throw", 0, [](StoryArguments) { throw std::runtime_error("called"); });
    _runner->AddFunction("Twice", 1, [](StoryArguments values) { return values[0].AsNumber() * 2; });
    EXPECT_THAT(Play(), ElementsAre("[Add " + value + "]", "end")) << expression;
  }
}

TEST_F(StoryTest, NumbersWithinALineAreWrittenForThePlayer) {
  // ShowNumber is used for a number within a spoken line, so 0.1 + 0.2 becomes 0.30. The text "3"
  // and the number in the command pass it by.
  Load("scene A\n  {0.1 + 0.2} of {\"3\"}. (no pause)\n  [Add {0.5}]");
  _runner->ShowNumber = [](double number) { return Format("{0:0.00}", {number}); };
  EXPECT_THAT(Play(), ElementsAre("0.30 of 3.", "[Add 0.5]", "end"));
}

TEST(StoryCompilerTest, EachMistakeGetsOneMessageWithItsLine) {
  const std::pair<std::string, std::string> cases[] = {
      {"  chose\n    Yes.", "3: \"chose\" is no word of the language (did you mean \"choose\"?)"},
      {"  VTE: Hello.", "3: there is no speaker \"VTE\" (did you mean \"VET\"?)"},
      {"  go Nihgt\nscene Night", "3: there is no scene \"Nihgt\" (did you mean \"Night\"?)"},
      {"  call B(1)\nscene B($a, $b)", "3: B($a, $b) takes 2 values, not 1"},
      {"scene A", "3: a second scene \"A\": the first is at a.story:1"},
      {"Hello.", "3: this line belongs to no scene"},
      {"    Hello.", "3: this line is indented, but"},
      {"  if 1\n      Deep.\n    Less.", "5: this line isn't indented like any"},
      {"\tHello.", "3: this line is indented with a tab"},
      {"  if $a = 1\n    Yes.\n  else\n    No.", "3: two values are compared with \"==\""},
      {"  if Has(DOG001)\n    Yes.", "3: DOG001 isn't a value: a text is written \"DOG001\""},
      {"  if 1", "3: nothing is indented"},
      {"  else\n    No.", "3: this \"else\" has no \"if\""},
      {"  choose", "3: the options must be indented"},
      {"  choose\n    [Add x]", "4: a command can't be an option"},
      {"  choose\n    if 1\n      Yes.", "4: \"if\" can't be an option"},
      {"  [Add x", "3: \"]\" is missing at the end"},
      {"  [meanwhile Add x]", "3: Add can't be done \"meanwhile\""},
      {"  It has {$count.", "3: \"}\" is missing before \".\""},
      {"  do 1", "3: after \"do\" comes a function"},
      {"scene B($a)\n  set $a = 1", "4: $a is given to this scene"},
      {"  set $a = " + std::string(5000, '('), "3: this line has too many values"},
      {"  Caf\xE9.", "3: this line has broken letters"}};
  for (const auto& [lines, message] : cases) {
    std::vector<std::string> found;
    for (const SourceProblem& problem : Compile("scene A\n  First.\n" + lines).Problems)
      found.push_back(problem.ToString());
    EXPECT_THAT(found, ElementsAre(HasSubstr("a.story:" + message))) << lines;
  }
}

TEST_F(StoryTest, ALongOrDeepScriptIsReadOrRefused) {
  std::string script = "scene A\n  if false\n    No.\n";
  // Only the last of the 5000 conditions holds, so the whole chain has to be read and passed
  // through.
  for (int i = 0; i < 5000; ++i) script += "  else if " + std::to_string(i) + " == 4999\n    Found.\n";
  // The single quote mark is an inch sign here and opens no text, so the comment behind it is
  // still cut off.
  Load(script + "  He has 5\" legs. # and a comment");
  EXPECT_THAT(Play(), ElementsAre("Found.", ".", "He has 5\" legs.", ".", "end"));

  script = "scene A\n";
  for (int i = 1; i < 200; ++i) script += std::string(i, ' ') + "if true\n";
  EXPECT_EQ(Compile(script).Problems.at(0).ToString(),
            "a.story:52: this line is indented too deep: move a part into a scene of its own");
}

// An id depends on the scene, the speaker and the text, not on the position. The later script has
// five spoken lines but four places, since the last "Sit." repeats the one under the if in the
// same scene and shares its place.
TEST(StoryCompilerTest, IdsSurviveEditsElsewhere) {
  const auto before = Compile("scene A\n  VET: Sit.\n  Sit.\n").Places;
  const auto after = Compile("scene New\n  Sit.\nscene A\n  Well.\n  if 1\n    Sit.\n  VET: Sit.\n  Sit.").Places;
  ASSERT_EQ(after.size(), 4u);
  EXPECT_EQ(before[0].ID, after[3].ID);
  EXPECT_EQ(before[1].ID, after[2].ID);
  EXPECT_NE(after[0].ID, after[2].ID);
  // The literal pins the way ids are made; comparing two fresh compilations alone would not notice
  // a change to both.
  EXPECT_EQ(before[1].ID, "A.40396c65") << "every translation file holds ids that were made this way";
}

}  // namespace

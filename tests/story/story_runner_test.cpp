/*
 * Checks how the runner treats answers, endless scripts, errors and damaged programs. Tests that
 * need control over time set _holds before Play and then call the kept callbacks themselves.
 * Failures are seen twice, as the "failed" request and in the recorded log.
 */
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "story_fixture.h"

namespace {

using testing::ElementsAre;

TEST_F(StoryTest, OnlyTheFirstAnswerToTheOpenRequestCounts) {
  Load("scene A\n  [Add 1]\n  [Add 2]\n  choose\n    X\n      [Add x]\n    Y\n      [Add y]\n  [Add 3]");
  _holds = true;
  EXPECT_THAT(Play(), ElementsAre("[Add 1]"));
  // Each callback is called twice; the second call must not move the story on, or a request would
  // be skipped.
  _held[0]();
  _held[0]();
  EXPECT_THAT(_seen, ElementsAre("[Add 1]", "[Add 2]"));
  _held[1]();
  _held[1]();
  _chooser(1);
  _chooser(0);
  _held[2]();
  EXPECT_THAT(_seen, ElementsAre("[Add 1]", "[Add 2]", "|X|Y", "[Add y]", "[Add 3]"));

  // Play doesn't empty _held, so the last callback of the first run is number 3 and the first of
  // this run is number 4, which outlives its runner.
  EXPECT_THAT(Play(), ElementsAre("[Add 1]"));
  _held[3]();  // of the story before
  _runner = nullptr;
  _held[4]();
  EXPECT_THAT(_seen, ElementsAre("[Add 1]"));
}

TEST_F(StoryTest, AnswersInsideTheCallLeaveTheStackAsItIs) {
  Load("scene A\n  set $n = $n + 1\n  do Depth()\n  [Add]\n  choose\n    On\n  if $n < 1000\n    go A");
  std::set<const void*> depths;
  _runner->AddFunction("Depth", 0, [&](StoryArguments) { depths.insert(__builtin_frame_address(0)); });
  // Each of the 1000 rounds records a command and a set of options, and "end" makes 2001.
  EXPECT_EQ(Play(std::vector<int32_t>(1000)).size(), 2001u);
  // One frame address for all rounds means that answers inside the call don't nest.
  EXPECT_EQ(depths.size(), 1u);
}

// In the second case the command is answered inside the call, which doesn't count as waiting.
// Argument counts of functions come up only in play, as the functions are added after compiling.
TEST_F(StoryTest, WhatCannotGoOnEndsTheStoryWithAnError) {
  const std::pair<std::string, std::string> cases[] = {{"scene A\n  go A", "without ever waiting"},
                                                       {"scene A\n  [Add]\n  call A", "without ever waiting"},
                                                       {"scene B", "no scene \"A\""},
                                                       {"scene A\n  do Throw()\n  Never.", "broken"},
                                                       {"scene A\n  do Throw(1)", "takes 0 values"},
                                                       {"scene A\n  choose\n    Only", "no option 1"}};
  for (const auto& [script, error] : cases) {
    const LogRecorder log;
    Load(script);
    _runner->AddFunction("Throw", 0, [](StoryArguments) { throw std::runtime_error("broken"); });
    EXPECT_EQ(Play({1}).back(), "failed") << script;
    EXPECT_TRUE(log.Contains(LogLevel::Error, error)) << script;
    EXPECT_FALSE(_runner->IsRunning());
  }
}

TEST_F(StoryTest, AStoryThatWaitsMayBeAsLongAsItLikes) {
  Load("scene A\n  [Add]\n  go A");
  _holds = true;
  Play();
  // Each round takes at least one step, so the total reaches the limit unless waiting starts the
  // count again.
  for (int32_t i = 0; i < StoryRunner::MostStepsWithoutWaiting; ++i) _held.back()();
  EXPECT_TRUE(_runner->IsRunning());
}

TEST_F(StoryTest, ADamagedProgramIsRefusedOrEnds) {
  StoryProgram program = Compile("scene A\n  if false\n    Hello.").Program;
  const std::string stored = program.Store();
  // "Jello" keeps the length, so the content itself has to be checked.
  for (const std::string& damaged :
       {std::string(), stored.substr(0, stored.size() / 2), Replace(stored, "Hello", "Jello")})
    EXPECT_THROW(StoryProgram::Parse(damaged), InvalidDataError);

  const LogRecorder log;
  // Load stores the changed program anew, so it parses, and the bad target is met only in play.
  program.Scenes[0].Steps[0].Targets = {-5};
  Load(program);
  EXPECT_THAT(Play(), ElementsAre("failed"));
}

}  // namespace

/*
 * Compiles story scripts and plays them against a presenter that records. A script goes through
 * Compile and Load into a fresh runner, and Play starts scene A and returns what was asked for up
 * to then. Lines and commands are answered at once or, while _holds is set, when a test calls what
 * is kept in _held; options are answered from _choices, or by the test through _chooser once those
 * run out.
 */
#pragma once
#include <gmock/gmock.h>

#include "engine/core/log/log.h"
#include "engine/story/compiler/story_compiler.h"
#include "engine/story/story_runner.h"

inline CompiledStory Compile(const std::string& script, const std::string& shared = "") {
  const StoryGrammar grammar{{{"Move", {.HasFlag = true}}, {"Title", {.ShownWords = {0}}}, {"Add", {}}},
                             {{"VET", {"Dr Osei", "112233"}}}};
  return CompileStory({{"a.story", script}, {"shared.story", shared}}, grammar);
}

// A presenter that writes down what it is asked for, and answers inside the call unless it is told to hold.
class StoryTest : public testing::Test, public IStoryPresenter {
 protected:
  void Load(const std::string& script, const std::string& shared = "") {
    const CompiledStory story = Compile(script, shared);
    for (const SourceProblem& problem : story.Problems) ADD_FAILURE() << problem.ToString();
    Load(story.Program);
  }
  void Load(const StoryProgram& program) {
    _runner = std::make_unique<StoryRunner>();
    _runner->SetPresenter(*this);
    // Storing and parsing first puts each played program through its stored form as well.
    _runner->Add(StoryProgram::Parse(program.Store()));
  }
  std::vector<std::string> Play(std::vector<int32_t> choices = {}) {
    _seen.clear();
    _choices = std::move(choices);
    _runner->StartDialogue("A");
    return _seen;
  }

  void RunLine(const StoryLine& line, const IStoryLineProvider& texts, Callback<> onComplete) override {
    Answer(texts.GetLocalisedTextForLine(line), onComplete);
  }
  void RunCommand(const StoryCommand& command, Callback<> onComplete) override {
    Answer("[" + command.Text + "]", onComplete);
  }
  void RunOptions(const StoryOptionSet& set, const IStoryLineProvider& texts, Callback<int32_t> chooser) override {
    std::string options;
    for (const StoryLine& option : set.Options) options += "|" + texts.GetLocalisedTextForLine(option);
    _seen.push_back(options);
    _chooser = chooser;
    if (_choices.empty()) return;
    const int32_t choice = _choices.front();
    // The choice is taken out before the answer, because the answer can bring the next options
    // inside this same call.
    _choices.erase(_choices.begin());
    chooser(choice);
  }
  void DialogueComplete() override { _seen.push_back("end"); }
  void DialogueFailed(const std::string& error) override { _seen.push_back("failed"); }

  void Answer(std::string request, const Callback<>& onComplete) {
    _seen.push_back(std::move(request));
    _holds ? _held.push_back(onComplete) : onComplete();
  }

  std::unique_ptr<StoryRunner> _runner;
  std::vector<std::string> _seen;
  std::vector<int32_t> _choices;
  bool _holds = false;
  // A held callback that runs can add another one here; a deque leaves the running one in place,
  // where a vector could move it in the middle of its call.
  std::deque<Callback<>> _held;
  Callback<int32_t> _chooser;
};

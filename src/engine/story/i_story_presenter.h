#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/run/callback.h"

struct StoryLine {
  std::string ID;
  std::vector<std::string> Substitutions;  // the values that stand in it
};

struct StoryOptionSet {
  std::vector<StoryLine> Options;  // one is chosen by its place in this list
};

struct StoryCommand {
  std::string Text;  // its name and its words, with one blank between them
};

class IStoryLineProvider {
 public:
  virtual ~IStoryLineProvider() = default;
  // With its speaker's name and its values; empty for a line that the story doesn't have.
  virtual std::string GetLocalisedTextForLine(const StoryLine& line) const = 0;
};

// Shows what a story asks for. The story stands still until the request's callback is called: inside the call or at any
// later time. Only the first call of a callback counts, and none after the runner's end.
class IStoryPresenter {
 public:
  virtual ~IStoryPresenter() = default;

  virtual void DialogueStarted() {}
  virtual void RunLine(const StoryLine& line, const IStoryLineProvider& provider, Callback<> onComplete) = 0;
  virtual void RunOptions(const StoryOptionSet& options, const IStoryLineProvider& provider,
                          Callback<int32_t> chooser) = 0;
  virtual void RunCommand(const StoryCommand& command, Callback<> onComplete) = 0;
  virtual void DialogueComplete() {}
  virtual void DialogueFailed(const std::string& error) {}  // in place of DialogueComplete; the error is logged already
};

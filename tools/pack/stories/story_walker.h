#pragma once
#include <cstddef>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/story/story_program.h"
#include "engine/story/story_value.h"

// One way through a story, as far as it has come.
struct StoryPath {
  struct Frame {
    const StoryScene* Scene;
    std::size_t Next = 0;
    auto operator<=>(const Frame&) const = default;
  };
  // What is certain on this way: variables, arguments, and how conditions have turned out.
  using Facts = std::map<std::string, StoryValue>;

  std::vector<Frame> Frames;
  std::vector<std::string> Notes;  // the visitor's own; ways with different notes are kept apart
  Facts Known;

  std::optional<StoryValue> Evaluate(const StoryExpression& expression) const;  // where that is certain
};

// Visits the steps of all ways through a story; a visitor that answers false ends the way. A condition that is asked
// twice turns out the same twice, so a guest that is added under it may be moved under it. Where very many ways meet,
// they go on as one that knows only what all of them knew: a walk takes time in proportion to the story's length.
void WalkStory(const StoryProgram& program, StoryPath start,
               const std::function<bool(const StoryStep&, StoryPath&)>& visit);

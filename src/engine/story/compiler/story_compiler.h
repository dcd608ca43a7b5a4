#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/data/source_problem.h"
#include "engine/story/story_program.h"

// Turns what a writer writes (assets/stories/README.md) into a program. It knows the language; whether a command, a
// function or a name in them exists is for the game's own checks to say.
//
//   const CompiledStory story = CompileStory({{"Prologue.story", text}}, grammar);
//   if (story.Problems.empty()) runner.Add(std::make_shared<StoryProgram>(story.Program));

struct StorySource {
  std::string File, Text;
};

struct StorySpeaker {
  std::string Name, Colour;  // RRGGBB
  DESCRIBE(Name, Colour)
};

// What the compiler must know of the game.
struct StoryGrammar {
  struct Command {
    bool HasFlag = false;              // its last word says whether the story goes on meanwhile
    std::set<std::size_t> ShownWords;  // those that the player reads, counted from 0 after its name
  };
  std::map<std::string, Command, std::less<>> Commands;
  std::map<std::string, StorySpeaker> Speakers;  // by what a script calls them: "VET"
};

// Where a text that can be translated stands.
struct StoryTextPlace {
  enum class Role { Line, Option, Words };
  std::string ID, File, Scene, Speaker;
  int32_t Line = 0;
  Role Is = Role::Line;
};

struct CompiledStory {
  StoryProgram Program;                // without the lines that are at fault
  std::vector<StoryTextPlace> Places;  // in the story's order, each id once
  std::vector<SourceProblem> Problems;
};

// The files whose scenes may use each other, in any order.
CompiledStory CompileStory(const std::vector<StorySource>& sources, const StoryGrammar& grammar);

std::string SpeakerTextID(std::string_view speaker);

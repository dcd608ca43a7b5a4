#pragma once
#include <cstdint>
#include <string_view>
#include <vector>

#include "engine/story/compiler/story_compiler.h"

// A line of a script with the lines that are indented under it. It points into the source.
struct StoryOutline {
  std::string_view Text;  // without indentation and comment
  int32_t Line = 0;
  std::vector<StoryOutline> Under;
};

std::vector<StoryOutline> ReadOutline(const StorySource& source, std::vector<SourceProblem>& problems);

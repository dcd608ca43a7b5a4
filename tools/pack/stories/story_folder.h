#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <vector>

#include "engine/story/compiler/story_compiler.h"
#include "story_translation.h"

struct StoryScript {
  std::string Name;     // of its file and of its asset
  CompiledStory Story;  // with the shared scenes and all translations
};

// A folder of stories (assets/stories/README.md), compiled as far as it can be.
struct StoryFolder {
  std::vector<StoryScript> Scripts;
  std::map<std::string, std::vector<TranslatedText>> Originals;  // what there is to translate, by the name of its file
  std::vector<SourceProblem> Problems, TranslationProblems;
};

StoryFolder ReadStoryFolder(const std::filesystem::path& folder);

// Brings the files of these languages ("Japanese") and of all that are there up to date, and answers how many texts
// each lacks. Throws InvalidDataError for an unknown language, a broken file or scripts that don't compile.
std::map<std::string, std::size_t> UpdateStoryTranslations(const std::filesystem::path& folder,
                                                           std::vector<std::string> languages);

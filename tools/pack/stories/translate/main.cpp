/*
 * Updates the translation files of a story folder, then reports what is still missing or wrong,
 * with exit code 2 for wrong usage and 1 for problems.
 */
#include <iostream>

#include "tools/pack/stories/story_folder.h"

// translate-stories STORIES [LANGUAGE...]
int main(int count, char** arguments) {
  if (count < 2) {
    std::cerr << "translate-stories STORIES [LANGUAGE...]\n";
    return 2;
  }
  try {
    for (const auto& [language, missing] : UpdateStoryTranslations(arguments[1], {arguments + 2, arguments + count}))
      std::cout << language << ": " << missing << " to translate\n";
    // Read after the update, so the problems are those of the new files.
    const std::vector<SourceProblem> problems = ReadStoryFolder(arguments[1]).TranslationProblems;
    for (const SourceProblem& problem : problems) std::cerr << problem.ToString() << "\n";
    return problems.empty() ? 0 : 1;
  } catch (const std::exception& error) {
    std::cerr << error.what() << "\n";
    return 1;
  }
}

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
    return 0;
  } catch (const std::exception& error) {
    std::cerr << error.what() << "\n";
    return 1;
  }
}

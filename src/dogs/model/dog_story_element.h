#pragma once
#include <cstdint>
#include <string>

#include "engine/core/data/text.h"

// One section of a chapter of a dog's story. Its code is the key of its text.
struct DogStoryElement {
  DogStoryElement() = default;
  DogStoryElement(std::string dogID, int32_t chapter, int32_t section)
      : DogID(std::move(dogID)), Chapter(chapter), StorySection(section) {}

  std::string DogID;
  std::string StoryContents;
  int32_t Chapter = 0;
  bool Unlocked = false;
  int32_t StorySection = 0;

  std::string StoryCode() const {  // "DOG001_SC01_SCS01"
    return Format("{0}_SC{1:D2}_SCS{2:D2}", {DogID, Chapter, StorySection});
  }
};

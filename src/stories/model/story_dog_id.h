#pragma once
#include <string>

#include "engine/core/log/log.h"

// Whether a word of a story that must name a dog looks like one; logs an error when it doesn't.
inline bool CheckStoryDogID(const std::string& word) {
  const bool isDog = word.find("DOG") != word.npos;
  if (!isDog) Log::Error(word + " is not a dog ID");
  return isDog;
}

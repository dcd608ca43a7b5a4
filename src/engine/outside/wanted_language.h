#pragma once
#include <string>

// The language in which requests ask for texts, unless they have an Accept-Language of their own: "de".
struct WantedLanguage {
  static inline std::string Code = "en";
};

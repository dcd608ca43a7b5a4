#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/data/described.h"
#include "engine/core/data/shared_bytes.h"

// Which font files make up a family. Letters come from the first face that has them; the faces made
// for the language in use come before those made for other languages.
struct FontFace {
  std::string File;
  int32_t Index = 0;                   // in a collection of faces
  float Scale = 1;                     // to look as large as its neighbours
  std::vector<std::string> Languages;  // "ja", "zh-Hans"; none: for all
  DESCRIBE(File, Index, Scale, Languages)
};
struct FontFamily {
  std::string Name;
  std::vector<FontFace> Faces;
  DESCRIBE(Name, Faces)
};
struct FontSettings {
  std::vector<FontFamily> Families;
  DESCRIBE(Families)
};

class Font;

// The game's fonts. A family's first one stands in for a name that is missing.
//
//   _text.Set(message, {.Family = fonts.Get("Main", "ja"), .Size = 40}, size);
class Fonts {
 public:
  // Files are read when the first letter of a face is asked for.
  using ReadFile = std::function<SharedBytes(const std::string& file)>;

  Fonts(FontSettings settings, ReadFile readFile);
  ~Fonts();

  std::shared_ptr<Font> Get(std::string_view family, std::string_view language = "en");

 private:
  struct State;
  std::shared_ptr<State> _state;
};

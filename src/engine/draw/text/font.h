#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/values/values.h"
#include "engine/draw/text/fonts.h"

class Texture;
class Typeface;

// A letter's shape as the font draws it, on a page of letters from the first time that it is shown.
struct Glyph {
  static constexpr float Size = 48;  // of the letters on the pages: lengths below are pixels of that size

  Typeface* Face;
  uint32_t Number;
  bool IsReady = false;
  const Texture* Page = nullptr;  // none: nothing to see, such as a blank
  Rect Ink;                       // around the point on the base line where the letter begins; y up
  Vector2 Corner;                 // of the ink on the page: the upper left one
};

// A family as one language uses it.
class Font {
 public:
  struct Face {
    Typeface* Letters;
    float Scale;
  };
  struct Shaped {  // lengths are parts of the letter size
    Glyph* Letter;
    int32_t Index;  // of the first letter of the text that it stands for
    Vector2 Offset;
    float Advance, Scale = 1;
  };

  Font(std::vector<Face> faces, std::string language, std::shared_ptr<void> store);

  void Shape(std::u32string_view text, std::size_t begin, std::size_t end, std::vector<Shaped>& shaped) const;

  const std::string& Language() const { return _language; }
  float Ascent() const;  // of the first face
  float Descent() const;

 private:
  struct Run {
    const Face* face;
    std::size_t end;
  };
  Run RunAt(std::u32string_view text, std::size_t begin, std::size_t end) const;

  std::vector<Face> _faces;
  std::string _language;
  std::shared_ptr<void> _store;  // the faces and pages, which may outlive Fonts
};

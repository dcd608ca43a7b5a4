#pragma once
#include <cstdint>
#include <string>
#include <unordered_map>

#include "engine/core/data/shared_bytes.h"
#include "engine/draw/text/font.h"
#include "engine/draw/text/glyph_pages.h"

struct hb_font_t;

// One face of a font file. The file is opened when the face is first needed; one that can't be read has
// no letters.
class Typeface {
 public:
  Typeface(GlyphPages& pages, std::string file, int32_t index, Fonts::ReadFile readFile);
  ~Typeface();

  bool Has(char32_t letter);
  float Ascent();  // parts of the letter size
  float Descent();
  void Shape(std::u32string_view text, std::size_t begin, std::size_t end, const std::string& language,
             std::vector<Font::Shaped>& shaped);
  void Draw(Glyph& glyph);

 private:
  bool Open();

  GlyphPages& _pages;
  std::string _name;
  int32_t _index;
  Fonts::ReadFile _readFile;  // until it is opened
  SharedBytes _file;
  hb_font_t* _font = nullptr;
  float _ascent = 0, _descent = 0;
  std::unordered_map<uint32_t, Glyph> _glyphs;
};

/*
 * Packs letter bitmaps into square one-channel pages, in rows stacked from the top. Add has
 * FindRow pick a row with room, uploads the pixels at its end and moves that end on. When no row
 * fits, FindRow opens one on the last page, or on a new page if that is full.
 */
#include "engine/draw/glyph_pages.h"

#include <GLES3/gl3.h>

#include <algorithm>

#include "engine/core/errors.h"

namespace {

constexpr int32_t Side = 2048;

}  // namespace

class GlyphPages::Page : public Texture {
 public:
  Page() : Texture(Side, Side, Format::Letters) {}

  void Write(std::span<const uint8_t> pixels, int32_t x, int32_t y, int32_t width, int32_t height) const {
    glBindTexture(GL_TEXTURE_2D, Name());
    glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, width, height, GL_RED, GL_UNSIGNED_BYTE, pixels.data());
  }

  int32_t used = 0;  // from the top
};

GlyphPages::Row& GlyphPages::FindRow(int32_t width, int32_t height) {
  if (width > Side || height > Side) throw InvalidOperationError("A letter is larger than a page");
  // A row of height 20 takes letters 16 to 20 high, so small ones don't waste a tall row.
  for (Row& row : _rows)
    if (height <= row.height && height * 5 >= row.height * 4 && row.end + width <= Side) return row;
  if (_pages.empty() || _pages.back()->used + height > Side) _pages.push_back(std::make_shared<Page>());
  Page& page = *_pages.back();
  // The spare eighth lets slightly taller letters join later: height 16 opens a row of 18.
  const int32_t rowHeight = std::min(height + height / 8, Side - page.used);
  _rows.push_back({&page, std::exchange(page.used, page.used + rowHeight), rowHeight, 0});
  return _rows.back();
}

GlyphPages::Place GlyphPages::Add(std::span<const uint8_t> pixels, int32_t width, int32_t height) {
  Row& row = FindRow(width, height);
  const Place place{row.page, row.end, row.y};
  row.page->Write(pixels, place.x, place.y, width, height);
  row.end += width;
  return place;
}

/*
 * Packs letters into rows, and rows into pages from the top down. Add finds a row of fitting
 * height, or begins one, and copies the pixels into the page's own memory. They reach the graphics
 * memory only when the page's Name is asked for, so many new letters go there in one call.
 */
#include "engine/draw/text/glyph_pages.h"

#include <GLES3/gl3.h>

#include <algorithm>

#include "engine/core/log/errors.h"

namespace {

constexpr int32_t FirstSide = 1024, Side = 2048;  // Latin letters need one small page

}  // namespace

// Collects letters and hands the new ones to the graphics memory when it is next drawn.
class GlyphPages::Page : public Texture {
 public:
  explicit Page(int32_t side) : Texture(side, side, Format::Letters), _pixels(std::size_t(side) * side) {}

  void Write(std::span<const uint8_t> pixels, int32_t x, int32_t y, int32_t width, int32_t height) {
    for (int32_t row = 0; row < height; ++row)
      std::ranges::copy(pixels.subspan(std::size_t(row) * width, width),
                        _pixels.begin() + std::ptrdiff_t(y + row) * Width() + x);
    _newFrom = std::min(_newFrom, y);
    _newTo = std::max(_newTo, y + height);
  }

  int32_t used = 0;  // from the top

 protected:
  // Sends the changed rows in their full width, as they lie in _pixels without gaps, then marks
  // the range as empty again. Asking for the name therefore binds the texture if there is
  // something new.
  uint32_t Name() const override {
    const uint32_t name = Texture::Name();
    if (_newFrom < _newTo) {
      glBindTexture(GL_TEXTURE_2D, name);
      glTexSubImage2D(GL_TEXTURE_2D, 0, 0, _newFrom, Width(), _newTo - _newFrom, GL_RED, GL_UNSIGNED_BYTE,
                      &_pixels[std::size_t(_newFrom) * Width()]);
      _newFrom = Height();
      _newTo = 0;
    }
    return name;
  }

 private:
  std::vector<uint8_t> _pixels;
  mutable int32_t _newFrom = Height(), _newTo = 0;  // rows
};

GlyphPages::Row& GlyphPages::FindRow(int32_t width, int32_t height) {
  // Measured by the smaller page, so that a letter which passes fits on any new page.
  if (width > FirstSide || height > FirstSide) throw InvalidOperationError("A letter is larger than a page");
  // A letter must fill at least four fifths of the row's height: a row of 45 takes heights from 36
  // to 45. Rows on earlier pages are still filled.
  for (Row& row : _rows)
    if (height <= row.height && height * 5 >= row.height * 4 && row.end + width <= row.page->Width()) return row;
  if (_pages.empty() || _pages.back()->used + height > _pages.back()->Height())
    _pages.push_back(std::make_shared<Page>(_pages.empty() ? FirstSide : Side));
  Page& page = *_pages.back();
  // An eighth to spare lets slightly taller letters join later: 40 makes a row of 45. Near the
  // bottom the row gets what is left.
  const int32_t rowHeight = std::min(height + height / 8, page.Height() - page.used);
  _rows.push_back({&page, std::exchange(page.used, page.used + rowHeight), rowHeight, 0});
  return _rows.back();
}

GlyphPages::Place GlyphPages::Add(std::span<const uint8_t> pixels, int32_t width, int32_t height) {
  // Good only until the next FindRow, which may move the rows.
  Row& row = FindRow(width, height);
  const Place place{row.page, row.end, row.y};
  row.page->Write(pixels, place.x, place.y, width, height);
  row.end += width;
  return place;
}

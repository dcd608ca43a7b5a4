/*
 * Packs pictures onto pages in two stages. Add cuts a picture to its visible part, surrounds it
 * with extra pixels and queues it in _pieces. Build sorts the queue, finds each piece a page and a
 * place with a Skyline per page, then copies the pixels and writes the pages and the description
 * into `files`. Places are settled before any page is drawn, as only then its size is known.
 */
#include "atlas_builder.h"

#include <algorithm>
#include <cstring>

#include "engine/core/data/json.h"
#include "engine/core/log/errors.h"
#include "engine/draw/page_file.h"

namespace {

constexpr int32_t PageSize = 2048;
constexpr int32_t Surrounding = 2;    // enough for the half-size copy that a texture has
constexpr int32_t Large = 200 * 200;  // pixels; few pictures of this size are in sight at once

// The part that isn't empty; one pixel when all of it is.
Area Trim(const Picture& picture, const Area& area) {
  // The bounds start inside out, so the first visible pixel sets them, and left stays at or beyond
  // right when there is none.
  int32_t left = area.x + area.width, right = area.x, top = area.y + area.height, bottom = area.y;
  for (int32_t y = area.y; y < area.y + area.height; ++y) {
    const uint32_t* row = picture.Pixels.data() + std::size_t(y) * picture.Width;
    const auto isVisible = [](uint32_t pixel) { return pixel != 0; };
    const uint32_t* end = row + area.x + area.width;
    const uint32_t* first = std::find_if(row + area.x, end, isVisible);
    // Past this check the row has a visible pixel, which is what stops the scan backwards from its
    // end.
    if (first == end) continue;
    left = std::min(left, static_cast<int32_t>(first - row));
    while (end[-1] == 0) --end;
    right = std::max(right, static_cast<int32_t>(end - row));
    top = std::min(top, y);
    bottom = y + 1;
  }
  return left < right ? Area{left, top, right - left, bottom - top} : Area{area.x, area.y, 1, 1};
}

// Fills a page from the top: each piece goes where its upper edge comes highest.
class Skyline {
 public:
  // Takes the lowest y among the steps where the piece fits, the leftmost on a tie. Here y doubles
  // as the best value so far; on failure x and y stay as they were.
  bool Place(int32_t width, int32_t height, int32_t& x, int32_t& y) {
    std::size_t best = _steps.size();
    for (std::size_t i = 0; i < _steps.size(); ++i) {
      const int32_t top = TopAt(i, width);
      if (top + height > PageSize || (best < _steps.size() && top >= y)) continue;
      best = i;
      y = top;
    }
    if (best == _steps.size()) return false;
    x = _steps[best].x;
    Raise(best, width, y + height);
    return true;
  }
  void Close() { _steps.clear(); }  // nothing more fits on it

 private:
  struct Step {
    int32_t x, y;
  };

  int32_t EndOf(std::size_t step) const { return step + 1 < _steps.size() ? _steps[step + 1].x : PageSize; }

  // The piece rests on the deepest-reaching step it spans: with steps at x 0 and 50 reaching down
  // to 100 and 30, a width of 80 gets 100 from the first and 30 from the second. One that would
  // stick out on the right gets PageSize, which leaves no room for any height.
  int32_t TopAt(std::size_t step, int32_t width) const {
    const int32_t end = _steps[step].x + width;
    if (end > PageSize) return PageSize;
    int32_t top = 0;
    for (; step < _steps.size() && _steps[step].x < end; ++step) top = std::max(top, _steps[step].y);
    return top;
  }

  // Replaces the steps under the piece by one at its lower edge. On a fresh page a piece 100 wide
  // and 40 high turns {0,0} into {0,40}, {100,0}. Steps have to stay sorted by x without holes, as
  // EndOf takes the next step's x for the end.
  void Raise(std::size_t step, int32_t width, int32_t y) {
    const int32_t x = _steps[step].x, end = x + width;
    std::size_t last = step;
    while (EndOf(last) < end) ++last;
    const bool isLeft = EndOf(last) > end;  // a part of the last step
    // Copied before the erase, which removes the step it is taken from.
    const Step rest{end, _steps[last].y};
    _steps.erase(_steps.begin() + step, _steps.begin() + last + 1);
    if (isLeft) _steps.insert(_steps.begin() + step, rest);
    _steps.insert(_steps.begin() + step, {x, y});
  }

  std::vector<Step> _steps{{0, 0}};
};

// Rounds up: 5 becomes 6, and 6 stays. With even sizes every piece starts at an even place, so a 2
// by 2 block that becomes one pixel of the half-size copy doesn't mix two pieces.
int32_t Even(int32_t size) { return (size + 1) / 2 * 2; }

}  // namespace

void AtlasBuilder::Add(AtlasSprite sprite, const Picture& drawn, const Area& area, Beyond beyond) {
  // A tile isn't trimmed, as its opposite edges have to meet.
  const Area part = beyond == Beyond::OtherSide ? area : Trim(drawn, area);
  sprite.Width = part.width;
  sprite.Height = part.height;
  sprite.OffsetX = part.x - area.x;
  sprite.OffsetY = part.y - area.y;
  sprite.FullWidth = area.width;
  sprite.FullHeight = area.height;

  // For an edge the limits are the whole area, not the trimmed part, so what was trimmed off still
  // supplies the surroundings before the edge repeats.
  const Area limits = beyond == Beyond::Drawing ? Area{0, 0, drawn.Width, drawn.Height} : area;
  // With start 10 and size 8, position 9 becomes 17 on the other side, but 10 when clamped. Adding
  // size keeps the remainder from going negative.
  const auto source = [beyond](int32_t position, int32_t start, int32_t size) {
    return beyond == Beyond::OtherSide ? start + (position - start + size) % size
                                       : std::clamp(position, start, start + size - 1);
  };
  Picture pixels(part.width + 2 * Surrounding, part.height + 2 * Surrounding);
  for (int32_t y = 0; y < pixels.Height; ++y) {
    const std::size_t row = source(part.y + y - Surrounding, limits.y, limits.height);
    for (int32_t x = 0; x < pixels.Width; ++x)
      pixels.Pixels[std::size_t(y) * pixels.Width + x] =
          drawn.Pixels[row * drawn.Width + source(part.x + x - Surrounding, limits.x, limits.width)];
  }
  // The surroundings take 4 pixels, so a part may measure 2044 a side at most. Build relies on
  // this: a piece always fits on a fresh page.
  if (Even(pixels.Width) > PageSize || Even(pixels.Height) > PageSize)
    throw InvalidDataError("The picture " + sprite.Name + " is larger than a page");
  _pieces.push_back({std::move(sprite), std::move(pixels)});
}

void AtlasBuilder::Build(const std::string& name, std::map<std::string, std::string>& files) {
  // Tall pieces go first, which wastes less room beneath the skyline; the name settles equal
  // heights, so that the same pictures give the same pages.
  std::ranges::sort(_pieces, {}, [](const Piece& piece) { return std::pair(-piece.pixels.Height, piece.sprite.Name); });
  std::vector<Skyline> pages;
  std::vector<Vector2Int> sizes;
  for (Piece& piece : _pieces) {
    const int32_t width = Even(piece.pixels.Width), height = Even(piece.pixels.Height);
    // The surroundings count here: a part of 196 by 196 becomes 200 by 200 and is just large
    // enough.
    const bool isAlone = width * height >= Large && piece.sprite.Border.empty();
    // Starting behind the last page skips the search and forces a new one. Other pieces try the
    // pages from the first on.
    if (isAlone) piece.page = pages.size();
    int32_t x = 0, y = 0;
    while (piece.page < pages.size() && !pages[piece.page].Place(width, height, x, y)) ++piece.page;
    if (piece.page == pages.size()) {
      pages.emplace_back().Place(width, height, x, y);
      sizes.emplace_back();
      if (isAlone) pages.back().Close();
    }
    // The sprite's place is that of the picture itself, inside its surroundings.
    piece.sprite.X = x + Surrounding;
    piece.sprite.Y = y + Surrounding;
    Vector2Int& size = sizes[piece.page];
    // The page grows only as far as its pieces reach, so it may be much smaller than PageSize.
    size = {std::max(size.x, x + width), std::max(size.y, y + height)};
  }

  AtlasDescription description;
  for (std::size_t i = 0; i < pages.size(); ++i) {
    Picture page(sizes[i].x, sizes[i].y);
    description.Pages.push_back(name + "-" + std::to_string(i) + ".page");
    for (Piece& piece : _pieces) {
      if (piece.page != i) continue;
      const int32_t x = piece.sprite.X - Surrounding, y = piece.sprite.Y - Surrounding;
      for (int32_t row = 0; row < piece.pixels.Height; ++row)
        std::memcpy(&page.Pixels[std::size_t(y + row) * page.Width + x],
                    &piece.pixels.Pixels[std::size_t(row) * piece.pixels.Width], std::size_t(piece.pixels.Width) * 4);
      // Has to be set before the sprites are copied into the description below.
      piece.sprite.Page = description.Pages.back();
    }
    files[description.Pages.back()] = WritePageFile(page);
  }
  for (const Piece& piece : _pieces) description.Sprites.push_back(piece.sprite);
  std::ranges::sort(description.Sprites, {}, &AtlasSprite::Name);
  files[name + ".atlas"] = WriteJson(description);
}

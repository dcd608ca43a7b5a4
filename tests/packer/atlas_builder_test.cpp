/*
 * Feeds pictures to AtlasBuilder and looks at the atlas after it has been written out and read
 * back. Filled makes a picture of one colour; Built calls Build, parses the description and loads
 * the pages that it lists. Tests then find a sprite by its name and read pixels of its page, also
 * those just outside of it, where the builder puts a surround two pixels wide.
 */
#include "tools/pack/atlas_builder.h"

#include <gmock/gmock.h>

#include "engine/core/data/json.h"
#include "engine/core/log/errors.h"
#include "engine/draw/page_file.h"

namespace {

constexpr uint32_t Red = 0xff0000ff, Blue = 0xffff0000;

Picture Filled(int32_t width, int32_t height, uint32_t pixel = Red) {
  Picture picture(width, height);
  std::ranges::fill(picture.Pixels, pixel);
  return picture;
}

struct Built {
  explicit Built(AtlasBuilder& atlas) {
    std::map<std::string, std::string> files;
    atlas.Build("test", files);
    ReadJson(files.at("test.atlas"), description);
    for (const std::string& page : description.Pages) pages[page] = ReadPageFile(files.at(page));
  }
  const AtlasSprite& Sprite(std::string_view name) const {
    // The name must be one that was added, as the result of the search is used unchecked.
    return *std::ranges::find(description.Sprites, name, &AtlasSprite::Name);
  }
  // A pixel seen from the upper left corner of the sprite's part on the page.
  uint32_t At(const AtlasSprite& sprite, int32_t x, int32_t y) const {
    const Picture& page = pages.at(sprite.Page);
    // x and y may be negative or beyond the sprite's size, as long as they stay on the page: that
    // is how the surround is read.
    return page.Pixels[std::size_t(sprite.Y + y) * page.Width + sprite.X + x];
  }

  AtlasDescription description;
  std::map<std::string, Picture> pages;
};

TEST(AtlasBuilderTest, LeavesOutMarginsAndRemembersThem) {
  Picture picture(20, 10);
  for (int32_t x = 5; x < 8; ++x) picture.Pixels[std::size_t(4) * 20 + x] = Red;
  AtlasBuilder atlas;
  atlas.Add({.Name = "dash", .PivotX = 0.25f}, picture);
  atlas.Add({.Name = "nothing"}, Picture(30, 30));
  const Built built(atlas);

  const AtlasSprite& dash = built.Sprite("dash");
  EXPECT_EQ(std::tuple(dash.OffsetX, dash.OffsetY, dash.Width, dash.Height), std::tuple(5, 4, 3, 1));
  EXPECT_EQ(std::tuple(dash.FullWidth, dash.FullHeight, dash.PivotX), std::tuple(20, 10, 0.25f));
  EXPECT_EQ(built.At(dash, 0, 0), Red);
  EXPECT_EQ(built.At(dash, -1, 0), 0u) << "around a trimmed picture lies its margin";
  EXPECT_EQ(built.Sprite("nothing").FullWidth, 30);
}

TEST(AtlasBuilderTest, SurroundsPiecesWithWhatTheyAreShownBeside) {
  Picture halves = Filled(8, 4);
  // Columns 0 to 3 stay red, 4 to 7 become blue.
  for (int32_t y = 0; y < 4; ++y) std::fill_n(&halves.Pixels[std::size_t(y) * 8 + 4], 4, Blue);
  AtlasBuilder atlas;
  atlas.Add({.Name = "whole"}, halves);
  atlas.Add({.Name = "left chunk"}, halves, {0, 0, 4, 4}, AtlasBuilder::Beyond::Drawing);
  atlas.Add({.Name = "tile"}, halves, AtlasBuilder::Beyond::OtherSide);
  const Built built(atlas);
  // The last pixel of the 8 by 4 picture is (7, 3), so (9, 5) is the outermost corner of its
  // surround. For the other two the first column outside counts: 4 for the chunk, 8 for the tile.
  EXPECT_EQ(built.At(built.Sprite("whole"), 9, 5), Blue) << "its own edge, two pixels wide";
  EXPECT_EQ(built.At(built.Sprite("left chunk"), 4, 0), Blue) << "its neighbour";
  EXPECT_EQ(built.At(built.Sprite("tile"), 8, 0), Red) << "its other side";
}

TEST(AtlasBuilderTest, FillsAsManyPagesAsItTakesWithoutOverlaps) {
  AtlasBuilder atlas;
  // The name is the number that was added to the colour, so the loop below can tell from a
  // sprite's name which pixel it must find.
  for (int i = 0; i < 60; ++i)
    atlas.Add({.Name = std::to_string(i), .Border = {1, 1, 1, 1}},
              Filled(101 + i * 7 % 400, 90 + i * 13 % 500, Red + i));
  const Built built(atlas);
  EXPECT_GE(built.pages.size(), 2u);
  int64_t used = 0, size = 0;
  for (const AtlasSprite& sprite : built.description.Sprites) {
    const uint32_t own = Red + std::stoi(sprite.Name);
    EXPECT_EQ(std::tuple(sprite.X % 2, sprite.Y % 2), std::tuple(0, 0)) << "or the half-size copy would mix neighbours";
    // The outermost corners of the surround: were two pieces to overlap there, one would show the
    // other's colour.
    for (const auto& [x, y] :
         {std::pair(-2, -2), {sprite.Width + 1, -2}, {-2, sprite.Height + 1}, {sprite.Width + 1, sprite.Height + 1}})
      EXPECT_EQ(built.At(sprite, x, y), own) << sprite.Name;
    used += int64_t(sprite.Width) * sprite.Height;
  }
  for (const auto& [name, page] : built.pages) {
    EXPECT_LE(std::max(page.Width, page.Height), 2048);
    size += int64_t(page.Width) * page.Height;
  }
  // The surrounds aren't counted as used, so they take their share of the last quarter.
  EXPECT_GT(used, size * 3 / 4) << "well packed";
}

TEST(AtlasBuilderTest, GivesALargePictureAPageForItself) {
  AtlasBuilder atlas;
  for (const char* name : {"large", "too"}) atlas.Add({.Name = name}, Filled(400, 300));
  // As large as the two before, but its border lets it share a page with the small one, which
  // makes three pages and not four.
  atlas.Add({.Name = "frame", .Border = {9, 9, 9, 9}}, Filled(400, 300));
  atlas.Add({.Name = "small"}, Filled(40, 30));
  const Built built(atlas);
  EXPECT_EQ(built.pages.size(), 3u);
  EXPECT_EQ(built.Sprite("frame").Page, built.Sprite("small").Page);
  for (const char* name : {"large", "too"}) {
    const Picture& page = built.pages.at(built.Sprite(name).Page);
    // 400 + 2 * 2 and 300 + 2 * 2, the picture with its surround.
    EXPECT_EQ(std::pair(page.Width, page.Height), std::pair(404, 304)) << name;
  }
}

TEST(AtlasBuilderTest, RefusesWhatNoPageCanHold) {
  AtlasBuilder atlas;
  // 2044 and the surround of 4 make just 2048, the largest page; one pixel more is refused by Add
  // already, not first by Build.
  atlas.Add({.Name = "just"}, Filled(2044, 10));
  EXPECT_THROW(atlas.Add({.Name = "huge"}, Filled(2045, 10)), InvalidDataError);
}

}  // namespace

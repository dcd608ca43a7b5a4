#pragma once
#include <gtest/gtest.h>

#include <memory>
#include <string>
#include <vector>

#include "engine/draw/brush.h"
#include "engine/draw/camera_view.h"
#include "engine/draw/window.h"

// Pictures for tests are written as rows of letters, one for each unit of the world: k black, w white,
// r red, g green, b blue, y yellow, c cyan, m magenta, . clear. What was drawn is read back the same
// way, in the middle of each unit; ? is any other colour.
using Rows = std::vector<std::string>;

inline constexpr int32_t Unit = 8;  // pixels, so that smooth edges stay between the middles

inline Color ColorOf(char letter) {
  constexpr std::string_view Letters = "kbgcrmyw";  // counting in binary: red, green, blue
  const auto bits = Letters.find(letter);
  if (bits == std::string_view::npos) return {0, 0, 0, 0};
  return {bits & 4 ? 1.f : 0.f, bits & 2 ? 1.f : 0.f, bits & 1 ? 1.f : 0.f, 1};
}

inline Picture PictureOf(const Rows& rows) {
  Picture picture(static_cast<int32_t>(rows[0].size()) * Unit, static_cast<int32_t>(rows.size()) * Unit);
  for (int32_t y = 0; y < picture.Height; ++y)
    for (int32_t x = 0; x < picture.Width; ++x)
      picture.Pixels[std::size_t(y) * picture.Width + x] = Pack(ColorOf(rows[y / Unit][x / Unit]));
  return picture;
}

inline Rows RowsOf(const Picture& picture) {
  Rows rows;
  for (int32_t y = Unit / 2; y < picture.Height; y += Unit) {
    rows.emplace_back();
    for (int32_t x = Unit / 2; x < picture.Width; x += Unit) {
      char found = '?';
      for (const char letter : std::string_view(".kwrgbycm"))
        if (Pack(picture.At(x, y)) == Pack(ColorOf(letter))) found = letter;
      rows.back() += found;
    }
  }
  return rows;
}

inline std::shared_ptr<Sprite> SpriteOf(const Rows& rows) {
  return std::make_shared<Sprite>(*Sprite::Of(std::make_shared<Texture>(PictureOf(rows)), Unit, {0, 0}));
}

// SDL keeps the last error of each thread until its end, and longer.
extern "C" __attribute__((used)) inline const char* __lsan_default_suppressions() { return "leak:libSDL2"; }

// Draws into a picture whose lower left corner is the world's origin.
class DrawTest : public testing::Test {
 protected:
  DrawTest() { list.Begin(); }

  static Window& GetWindow() {  // for all tests: the graphics driver loses memory whenever it is unloaded
    static Window& window = *new Window("", Window::Kind::Offscreen, {64, 128});
    return window;
  }

  Brush With(char letter, DrawOrder order = {}) { return {list, order, {}, ColorOf(letter)}; }

  Picture Show(int32_t width, int32_t height) {
    const auto x = static_cast<float>(width), y = static_cast<float>(height);
    const CameraView view{
        .Position = {x / 2, y / 2}, .Size = y / 2, .Screen = {width, height}, .Background = {0, 0, 0, 0}};
    return view.Capture(list, {width * Unit, height * Unit});
  }
  Rows ShowRows(int32_t width, int32_t height) { return RowsOf(Show(width, height)); }

  Window& window = GetWindow();
  DrawList list;
};

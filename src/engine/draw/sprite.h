#pragma once
#include <memory>
#include <string>

#include "engine/draw/texture.h"

// A named picture on a texture, usually one of many on an atlas page. Who shows a sprite keeps a
// std::shared_ptr<const Sprite>; a page's memory goes with the last user of its sprites.
// Lengths are in world pixels, y up; the empty margins that the atlas left out count as part of it.
struct Sprite {
  struct Edges {
    float top = 0, right = 0, bottom = 0, left = 0;
  };

  // The whole of a texture, such as a screenshot.
  static std::shared_ptr<const Sprite> Of(std::shared_ptr<Texture> texture, float scale = 1,
                                          Vector2 pivot = {0.5f, 0.5f});

  Edges BorderIn(Vector2 size, float scale = 1) const;  // smaller where the size leaves no room for all of it
  Rect Uv() const;  // of the drawn part: parts of the page, from its upper left corner

  // All of its pixels, margins included: portraits, masks, hit tests.
  Picture Read() const;
  // How solid it is at a point of the whole picture (0 to 1 each way, from the lower left corner).
  float AlphaAt(Vector2 point) const;

  std::string Name;
  std::shared_ptr<Texture> Page;
  Vector2 Size;               // of the whole picture
  Vector2 Pivot{0.5f, 0.5f};  // part of Size, from the lower left corner
  Edges Border;               // what a nine-slice doesn't stretch
  Rect Drawn;                 // the part that isn't empty, from the lower left corner
  Rect Area;                  // the same on the page: its pixels, from the upper left corner
  float Scale = 1;            // page pixels for each world pixel
};

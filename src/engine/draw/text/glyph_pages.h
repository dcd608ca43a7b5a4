#pragma once
#include <cstdint>
#include <memory>
#include <span>
#include <vector>

#include "engine/draw/texture.h"

// The textures that hold the letters in use. They fill up as letters are first drawn; one more is begun
// when the last is full.
class GlyphPages {
 public:
  struct Place {
    const Texture* page;
    int32_t x, y;  // the upper left corner
  };
  Place Add(std::span<const uint8_t> pixels, int32_t width, int32_t height);

 private:
  class Page;
  struct Row {  // of letters of nearly the same height
    Page* page;
    int32_t y, height, end;
  };

  Row& FindRow(int32_t width, int32_t height);

  std::vector<std::shared_ptr<Page>> _pages;
  std::vector<Row> _rows;
};

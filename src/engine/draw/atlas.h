#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/data/described.h"
#include "engine/draw/sprite.h"

// The description that the packer writes beside the pages. Pixels of the page, from the upper left
// corner. Around each sprite the page repeats its outermost pixels twice, so that nothing of a
// neighbour shows at its edges, shrunk or not.
struct AtlasSprite {
  std::string Name, Page;
  int32_t X = 0, Y = 0, Width = 0, Height = 0;  // the part that isn't empty
  int32_t OffsetX = 0, OffsetY = 0;             // of that part in the whole picture
  int32_t FullWidth = 0, FullHeight = 0;
  float PivotX = 0.5f, PivotY = 0.5f;  // part of the whole picture, from its lower left corner
  std::vector<float> Border;           // top, right, bottom, left; none: not sliced
  float Scale = 1;                     // page pixels for each world pixel
  DESCRIBE(Name, Page, X, Y, Width, Height, OffsetX, OffsetY, FullWidth, FullHeight, PivotX, PivotY, Border, Scale)
};
struct AtlasDescription {
  std::vector<std::string> Pages;
  std::vector<AtlasSprite> Sprites;
  DESCRIBE(Pages, Sprites)
};

// The sprites of a bundle. A page is read when the first of its sprites is asked for, and stays for anyone who shows
// one. After that it stays for a while, and is read again when it is asked for later.
class Atlas {
 public:
  // Reads a page's file by its name; called on any thread, perhaps after the atlas has gone.
  using ReadPage = Texture::ReadFile;

  Atlas(std::string_view description, ReadPage readPage);  // throws InvalidDataError
  ~Atlas();

  bool Has(std::string_view name) const;
  bool IsReady(std::string_view name) const;  // its page is decoded
  std::vector<std::string> Names() const;

  // At once, decoding the page now if need be, with a warning; none when there is no such sprite.
  std::shared_ptr<const Sprite> Get(std::string_view name);
  // The same in a later frame, with the page decoded on another thread.
  void Load(std::string_view name, Callback<std::shared_ptr<const Sprite>> then);

  void FreeUnused();  // pages of which nobody shows a sprite; they are read again when asked for

 private:
  struct State;
  std::shared_ptr<State> _state;
};

#pragma once
#include <functional>
#include <memory>
#include <string>

#include "engine/core/data/shared_bytes.h"
#include "engine/draw/picture.h"

// A picture that can be drawn. Whoever shows it shares it, and its memory goes with the last one.
class Texture {
 public:
  explicit Texture(Picture picture);  // shown at once
  Texture(const Texture&) = delete;
  virtual ~Texture();

  // Reads, decodes and sends to the graphics memory on another thread. The answer always comes in a later
  // frame: the texture, or none (and a warning) when there is no such picture.
  using ReadFile = std::function<SharedBytes(const std::string& file)>;  // called on the other thread
  static void Load(const std::string& file, ReadFile read, Callback<std::shared_ptr<Texture>> then);

  int32_t Width() const { return _width; }
  int32_t Height() const { return _height; }

  // Pixels back from the graphics memory; x and y from the upper left corner. For hit tests and portraits.
  Picture Read(int32_t x, int32_t y, int32_t width, int32_t height) const;

 protected:
  enum class Format { Colors, Letters };                  // letters: how far each point is from their edge
  Texture(int32_t width, int32_t height, Format format);  // empty

  virtual uint32_t Name() const;  // in the graphics memory, where it is put now if it isn't there yet

 private:
  friend class Renderer;

  int32_t _width, _height;
  Format _format = Format::Colors;
  mutable Picture _waiting, _half;          // until it is in the graphics memory
  mutable uint32_t _name = 0, _window = 0;  // which belongs to one window
};

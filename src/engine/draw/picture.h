#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/data/shared_bytes.h"
#include "engine/core/run/callback.h"
#include "engine/core/values/values.h"

// Pixels in main memory: rows from the top, each pixel red, green, blue, alpha in this order in
// memory, colours already multiplied by alpha. Any thread may make, read and write one.
struct Picture {
  Picture() = default;
  Picture(int32_t width, int32_t height) : Width(width), Height(height), Pixels(std::size_t(width) * height) {}

  static Picture Decode(std::string_view file);  // PNG, JPEG or WebP; throws InvalidDataError
  std::string ToPng() const;

  Color At(int32_t x, int32_t y) const;  // with the multiplication undone; clear outside
  Picture Part(int32_t x, int32_t y, int32_t width, int32_t height) const;
  Picture Half() const;  // half as wide and high, each pixel the mean of four
  void MakeOpaque();     // what was half clear stands on black

  int32_t Width = 0, Height = 0;
  std::vector<uint32_t> Pixels;
};

// Writes a PNG file on another thread; the answer comes in a later frame and says whether it is there.
void SavePicture(std::shared_ptr<const Picture> picture, std::string path, Callback<bool> then = nullptr);
// The same for the bytes of such a file; none when it has failed.
void EncodePicture(std::shared_ptr<const Picture> picture, Callback<SharedBytes> then);

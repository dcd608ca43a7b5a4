#pragma once
#include <cstdint>
#include <optional>
#include <string_view>

// What a picture's file says of itself, before anything is decoded. Only PNG and JPEG are known.
struct PictureHeader {
  enum class Kind { Png, Jpeg };
  static std::optional<PictureHeader> Read(std::string_view file);

  Kind Format = Kind::Png;
  uint32_t Width = 0, Height = 0;
};

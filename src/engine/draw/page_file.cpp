/*
 * Writes and reads atlas pages: a header of 14 bytes, a code for each pixel or run, and an end
 * mark of eight bytes. Writer and reader go through the pixels in the same order and keep the same
 * state, the last pixel and a table of 64 seen ones. A change to how one updates this state must
 * be made in the other too. ReadPageFile has SizeOfPageFile check the header before it takes
 * memory for the pixels.
 */
#include "engine/draw/page_file.h"

#include <algorithm>
#include <cstring>

#include "engine/core/log/errors.h"

// The format in short: a pixel is the last one again (up to 62 times), one seen before (by its place
// in a small table), a small difference to the last one, or written out.
namespace {

// The end mark needs its length spelled out, as it starts with a zero byte, which would end a
// plain C string.
constexpr std::string_view Magic = "qoif", End("\0\0\0\0\0\0\0\1", 8);
constexpr std::size_t HeaderSize = 14;
constexpr uint32_t Opaque = 0xff000000;
constexpr int32_t LargestSide = 16384;

enum : uint8_t { Seen = 0x00, Difference = 0x40, Luma = 0x80, Run = 0xc0, Rgb = 0xfe, Rgba = 0xff, Kinds = 0xc0 };
// Six bits hold the length less one, but 63 and 64 would give the bytes of Rgb and Rgba.
constexpr int LongestRun = 62;

struct Channels {
  uint8_t r, g, b, a;
  explicit Channels(uint32_t pixel) { std::memcpy(this, &pixel, 4); }
  std::size_t Place() const { return (r * 3 + g * 5 + b * 7 + a * 11) % 64; }
};

void AppendBigEndian(std::string& file, uint32_t number) {
  for (int shift = 24; shift >= 0; shift -= 8) file += static_cast<char>(number >> shift);
}
uint32_t BigEndian(std::string_view file, std::size_t position) {
  uint32_t number = 0;
  for (std::size_t i = 0; i < 4; ++i) number = number << 8 | static_cast<uint8_t>(file[position + i]);
  return number;
}

void AppendPixel(std::string& file, uint32_t pixel, uint32_t last) {
  const Channels now(pixel), before(last);
  const auto append = [&](auto... bytes) { (file += ... += static_cast<char>(bytes)); };
  // Only Rgba carries alpha, so a change of alpha rules out the shorter codes.
  if (now.a != before.a) return append(Rgba, now.r, now.g, now.b, now.a);
  // Differences wrap around, as the reader's sums do: from 255 to 0 counts as 1, which fits the
  // shortest code.
  const auto r = static_cast<int8_t>(now.r - before.r), g = static_cast<int8_t>(now.g - before.g),
             b = static_cast<int8_t>(now.b - before.b);
  // Red and blue are stored relative to green's change. Changes of 10, 12 and 9 give 12 + 32 = 44
  // for green, then -2 + 8 = 6 and -3 + 8 = 5.
  const auto rg = static_cast<int8_t>(r - g), bg = static_cast<int8_t>(b - g);
  const auto isWithin = [](int8_t value, int reach) { return value >= -reach && value < reach; };
  if (isWithin(r, 2) && isWithin(g, 2) && isWithin(b, 2))
    append(Difference | (r + 2) << 4 | (g + 2) << 2 | (b + 2));
  else if (isWithin(g, 32) && isWithin(rg, 8) && isWithin(bg, 8))
    append(Luma | (g + 32), (rg + 8) << 4 | (bg + 8));
  else
    append(Rgb, now.r, now.g, now.b);
}

}  // namespace

bool IsPageFile(std::string_view file) { return file.starts_with(Magic); }

std::string WritePageFile(const Picture& picture) {
  std::string file(Magic);
  AppendBigEndian(file, static_cast<uint32_t>(picture.Width));
  AppendBigEndian(file, static_cast<uint32_t>(picture.Height));
  // Four channels and the colour space; the reader skips both.
  file += {4, 0};

  uint32_t seen[64] = {}, last = Opaque;
  int run = 0;
  const auto endRun = [&] {
    if (run > 0) file += static_cast<char>(Run | (run - 1));
    run = 0;
  };
  for (const uint32_t pixel : picture.Pixels) {
    if (pixel == last) {
      if (++run == LongestRun) endRun();
      continue;
    }
    // A waiting run has to be written before the pixel that ended it.
    endRun();
    const std::size_t place = Channels(pixel).Place();
    if (seen[place] == pixel)
      file += static_cast<char>(Seen | place);
    else
      AppendPixel(file, pixel, last);
    seen[place] = last = pixel;
  }
  endRun();
  return file.append(End);
}

Vector2Int SizeOfPageFile(std::string_view file) {
  if (!IsPageFile(file) || file.size() < HeaderSize + End.size()) throw InvalidDataError("Not an atlas page");
  const uint32_t width = BigEndian(file, 4), height = BigEndian(file, 8);
  if (width > LargestSide || height > LargestSide) throw InvalidDataError("An atlas page is too large");
  // One byte stands for 62 pixels at most, so a header that claims more is refused before memory
  // is taken for it.
  if (std::size_t(width) * height > file.size() * LongestRun) throw InvalidDataError("An atlas page is cut off");
  return {static_cast<int32_t>(width), static_cast<int32_t>(height)};
}

Picture ReadPageFile(std::string_view file) {
  const Vector2Int size = SizeOfPageFile(file);
  Picture picture(size.x, size.y);

  // A pixel takes five bytes at most, and as many follow the last one: one check for each is enough.
  const auto* next = reinterpret_cast<const uint8_t*>(file.data()) + HeaderSize;
  const auto* const end = reinterpret_cast<const uint8_t*>(file.data()) + file.size() - End.size();
  uint32_t* pixel = picture.Pixels.data();
  uint32_t* const last = pixel + picture.Pixels.size();
  uint32_t seen[64] = {}, value = Opaque;
  while (pixel < last) {
    if (next >= end) throw InvalidDataError("An atlas page is cut off");
    const uint8_t code = *next++;
    if (code >= Run && code < Rgb) {
      // Code 0xc5 repeats the last pixel 5 + 1 = 6 times. The count is cut to the pixels left, so
      // a wrong one can't write past the picture.
      const std::ptrdiff_t count = std::min<std::ptrdiff_t>((code & ~Kinds) + 1, last - pixel);
      pixel = std::fill_n(pixel, count, value);
      continue;
    }
    if (code < Difference) {
      *pixel++ = value = seen[code];
      continue;
    }
    Channels now(value);
    if (code >= Rgb) {
      // Rgb brings three bytes, which leaves alpha as it was in the last pixel.
      std::memcpy(&now, next, code == Rgba ? 4 : 3);
      next += code == Rgba ? 4 : 3;
    } else if (code < Luma) {
      now.r += (code >> 4 & 3) - 2;
      now.g += (code >> 2 & 3) - 2;
      now.b += (code & 3) - 2;
    } else {
      // With the writer's example, 44 gives green 12, and the nibbles 6 and 5 give red 12 - 8 + 6
      // = 10 and blue 12 - 8 + 5 = 9.
      const int green = (code & ~Kinds) - 32, rest = *next++;
      now.r += green - 8 + (rest >> 4);
      now.g += green;
      now.b += green - 8 + (rest & 15);
    }
    std::memcpy(&value, &now, 4);
    seen[now.Place()] = *pixel++ = value;
  }
  return picture;
}

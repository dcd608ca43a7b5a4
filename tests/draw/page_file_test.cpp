#include "engine/draw/page_file.h"

#include <gtest/gtest.h>
#include <sys/resource.h>

#include "engine/core/log/errors.h"

namespace {

// A row for each way in which a pixel is written.
Picture AllKinds() {
  Picture picture(150, 6);
  uint32_t noise = 1;
  for (std::size_t i = 0; i < picture.Pixels.size(); ++i) {
    noise = noise * 1664525 + 1013904223;
    const uint32_t before = i ? picture.Pixels[i - 1] : 0xFF808080;
    const uint32_t kinds[] = {0xFFC0FFEE,                                 // the same again and again
                              i % 3 ? 0xFF112233 : 0x80405060,            // colours seen before
                              before ^ (noise >> 31 | noise >> 30 << 8),  // next to the last one
                              before + (noise >> 29) * 0x010101,          // all channels together
                              noise | 0xFF000000,
                              noise};
    picture.Pixels[i] = kinds[i / 150];
  }
  return picture;
}

TEST(PageFile, ComesBackWholeOrNotAtAll) {
  const Picture picture = AllKinds();
  const std::string file = WritePageFile(picture);
  const Picture read = ReadPageFile(file);
  EXPECT_EQ(read.Width, 150);
  EXPECT_EQ(read.Pixels, picture.Pixels);
  constexpr std::size_t EndMark = 8;
  for (std::size_t size = 0; size <= file.size() - EndMark; ++size)
    EXPECT_THROW(ReadPageFile(file.substr(0, size)), InvalidDataError) << size;
}

TEST(PageFile, TakesNoRoomForPixelsThatItCantHold) {
  std::string file = WritePageFile(Picture(1, 1));
  file[6] = file[10] = 0x40;  // 16385 is too much, 16384 isn't
  file[7] = file[11] = 0;
  const auto mostMemory = [] {
    rusage usage{};
    getrusage(RUSAGE_SELF, &usage);
    return usage.ru_maxrss;  // in KB
  };
  const auto before = mostMemory();
  EXPECT_THROW(ReadPageFile(file), InvalidDataError);
  EXPECT_LT(mostMemory() - before, 100'000);
}

}  // namespace

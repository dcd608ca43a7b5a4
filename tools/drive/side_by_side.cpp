/*
 * Measures the sheet in a first pass and copies the pictures row by row in a second, each starting
 * at row 0.
 */
#include "tools/drive/side_by_side.h"

#include <algorithm>

Picture SideBySide(const std::vector<Picture>& pictures) {
  constexpr int32_t Gap = 12;
  // Starting at -Gap cancels the gap after the last picture: widths 100 and 50 give 162.
  int32_t width = -Gap, height = 0;
  for (const Picture& picture : pictures) {
    width += picture.Width + Gap;
    height = std::max(height, picture.Height);
  }
  Picture sheet(width, height);
  std::ranges::fill(sheet.Pixels, 0xFFFFFFFF);
  int32_t left = 0;
  for (const Picture& picture : pictures) {
    for (int32_t y = 0; y < picture.Height; ++y)
      std::copy_n(&picture.Pixels[std::size_t(y) * picture.Width], picture.Width,
                  &sheet.Pixels[std::size_t(y) * width + left]);
    left += picture.Width + Gap;
  }
  return sheet;
}

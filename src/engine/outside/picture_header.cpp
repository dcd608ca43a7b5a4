/*
 * Finds a picture's format and size from its first bytes and segment headers, without decoding.
 * Read picks the parser by signature; too short or unexpected data gives nothing.
 */
#include "engine/outside/picture_header.h"

namespace {

using namespace std::string_view_literals;

uint32_t BigEndian(std::string_view bytes) {
  uint32_t number = 0;
  // Without the cast a byte from 0x80 up could be negative and fill the higher bits.
  for (const char byte : bytes) number = number << 8 | static_cast<uint8_t>(byte);
  return number;
}

std::optional<PictureHeader> ReadPng(std::string_view file) {
  // Signature 8, chunk length 4, "IHDR" 4, width 4 and height 4 make 24 bytes.
  if (file.size() < 24 || file.substr(12, 4) != "IHDR") return std::nullopt;
  return PictureHeader{PictureHeader::Kind::Png, BigEndian(file.substr(16, 4)), BigEndian(file.substr(20, 4))};
}

// From segment to segment up to the frame's. What a decoder would skip in another way ends the search.
std::optional<PictureHeader> ReadJpeg(std::string_view file) {
  for (std::size_t at = 2; at + 9 <= file.size() && file[at] == '\xFF';) {
    const uint32_t marker = BigEndian(file.substr(at + 1, 1)), length = BigEndian(file.substr(at + 2, 2));
    if (marker == 0xFF) {  // a filler
      ++at;
      continue;
    }
    if (marker < 0xC0 || (marker >= 0xD0 && marker <= 0xDA) || length < 2) break;
    // C0 to CF begin a frame, save for C4 and CC, which hold tables. Height comes before width.
    if (marker <= 0xCF && marker != 0xC4 && marker != 0xCC)
      return PictureHeader{PictureHeader::Kind::Jpeg, BigEndian(file.substr(at + 7, 2)),
                           BigEndian(file.substr(at + 5, 2))};
    // The length counts its own two bytes but not the marker's two.
    at += 2 + length;
  }
  return std::nullopt;
}

}  // namespace

std::optional<PictureHeader> PictureHeader::Read(std::string_view file) {
  if (file.starts_with("\x89PNG\r\n\x1A\n"sv)) return ReadPng(file);
  if (file.starts_with("\xFF\xD8"sv)) return ReadJpeg(file);
  return std::nullopt;
}

#pragma once
#include <cstdint>
#include <string>
#include <string_view>

// Eight hexadecimal digits for a text (FNV-1a). The ids in all translation files rest on it: it must never change.
inline std::string StoryHash(std::string_view text) {
  uint32_t hash = 2166136261u;
  for (const char letter : text) hash = (hash ^ static_cast<uint8_t>(letter)) * 16777619u;
  std::string digits;
  for (int shift = 28; shift >= 0; shift -= 4) digits += "0123456789abcdef"[hash >> shift & 15];
  return digits;
}

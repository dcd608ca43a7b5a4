/*
 * Finds a colour by a binary search over the ordered keys and a mix of the two around the place.
 * Reading refuses keys that go backwards, since the search relies on their order.
 */
#include "engine/core/values/gradient.h"

#include <algorithm>

#include "engine/core/data/text.h"

Color Gradient::At(float place) const {
  if (keys.empty()) return {};
  // The first key strictly beyond the place, so the division below can't be by zero, even where
  // two keys share a place and make a hard edge.
  const auto next = std::ranges::upper_bound(keys, place, {}, &GradientKey::place);
  if (next == keys.begin()) return keys.front().color;
  if (next == keys.end()) return keys.back().color;
  const GradientKey& last = *std::prev(next);
  return Lerp(last.color, next->color, (place - last.place) / (next->place - last.place));
}

bool TextForm<Gradient>::Read(std::string_view text, Gradient& gradient, TextSource* source) {
  gradient.keys.clear();
  for (const std::string& written : Split(text, ",")) {
    const std::vector<std::string> words = Split(Trim(written), " ", false);
    GradientKey key;
    if (words.size() != 2 || !ReadText(words[0], key.place) || !TextForm<Color>::Read(words[1], key.color, source))
      return false;
    if (!gradient.keys.empty() && key.place < gradient.keys.back().place) return false;
    gradient.keys.push_back(key);
  }
  return true;
}

/*
 * Finds a curve's value by easing between the two keys around a time, and reads curves from text,
 * refusing keys whose times go back.
 */
#include "engine/core/values/curve.h"

#include <algorithm>

#include "engine/core/data/text.h"

float Curve::At(float time) const {
  if (keys.empty()) return 0;
  // The first key later than `time`: of several keys at one time the last counts, and the division
  // below never has a zero divisor.
  const auto next = std::ranges::upper_bound(keys, time, {}, &CurveKey::time);
  if (next == keys.begin()) return keys.front().value;
  if (next == keys.end()) return keys.back().value;
  const CurveKey& last = *std::prev(next);
  return last.value + (next->value - last.value) * Eased(last.ease, (time - last.time) / (next->time - last.time));
}

// The ease of a key may be left out.
bool TextForm<Curve>::Read(std::string_view text, Curve& curve, TextSource*) {
  curve.keys.clear();
  for (const std::string& written : Split(text, ",")) {
    const std::vector<std::string> words = Split(Trim(written), " ", false);
    CurveKey key;
    if (words.size() < 2 || words.size() > 3 || !ReadText(words[0], key.time) || !ReadText(words[1], key.value) ||
        (words.size() > 2 && !ReadText(words[2], key.ease)))
      return false;
    if (!curve.keys.empty() && key.time < curve.keys.back().time) return false;
    curve.keys.push_back(key);
  }
  return true;
}

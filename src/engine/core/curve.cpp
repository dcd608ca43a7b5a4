/*
 * Reads a curve from written keys and gives its value at a time. FromText refuses times that fall,
 * because At finds its key by binary search.
 */
#include "engine/core/curve.h"

#include <algorithm>

#include "engine/core/enums.h"
#include "engine/core/errors.h"
#include "engine/core/text.h"

Curve Curve::FromText(std::string_view text) {
  Curve curve{{}};
  for (const std::string& written : Split(text, ",")) {
    const std::vector<std::string> words = Split(Trim(written), " ", false);
    const auto time = words.empty() ? std::nullopt : ParseDouble(words[0]);
    const auto value = words.size() < 2 ? std::nullopt : ParseDouble(words[1]);
    const auto ease = words.size() < 3 ? Ease::Soft : ParseEnum<Ease>(words[2]);
    // A third word names the ease towards the next key; without it the key gets Soft.
    if (!time || !value || !ease || words.size() > 3 || (!curve.keys.empty() && *time < curve.keys.back().time))
      throw InvalidDataError("Not a curve: \"" + std::string(text) + "\"");
    curve.keys.push_back({static_cast<float>(*time), static_cast<float>(*value), *ease});
  }
  return curve;
}

float Curve::At(float time) const {
  if (keys.empty()) return 0;
  // The first key later than time, so the span divided by below is never zero. Between "0 0
  // Linear" and "2 10", time 0.5 is 0.25 of the way.
  const auto next = std::ranges::upper_bound(keys, time, {}, &CurveKey::time);
  if (next == keys.begin()) return keys.front().value;
  if (next == keys.end()) return keys.back().value;
  const CurveKey& last = *std::prev(next);
  return last.value + (next->value - last.value) * Eased(last.ease, (time - last.time) / (next->time - last.time));
}

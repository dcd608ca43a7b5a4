/*
 * Reads command words as numbers, truths, points and colours, and puts a plain default in place of
 * what can't be read. Numbers with a fraction go through Finite, so neither an infinity nor a NaN
 * gets into a position or a scale.
 */
#include "stories/stage/stage_words.h"

#include <cmath>

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"

namespace {

std::optional<float> Finite(std::string_view word) {
  const std::optional<float> number = ParseFloat(word);
  return number && std::isfinite(*number) ? number : std::nullopt;
}

}  // namespace

float StageWords::Number(std::string_view word) { return Finite(word).value_or(0); }
int32_t StageWords::Whole(std::string_view word) { return ParseInt(word).value_or(0); }
bool StageWords::Truth(std::string_view word) { return ParseBool(word).value_or(false); }

bool StageWords::NamesDog(std::string_view word) { return word.find("DOG") != word.npos; }
// Looks for the opening bracket only, so that a broken point such as "(3" still goes to Point and
// is warned of there.
bool StageWords::IsPoint(std::string_view word) { return word.find('(') != word.npos; }

Vector2 StageWords::Point(std::string_view word) {
  const std::size_t comma = word.find(','), end = word.find(')');
  // A missing comma is npos, the largest value, and so fails comma < end; a missing bracket needs
  // its own test. With comma > 0, comma - 1 below can't wrap round.
  const bool hasBothParts = comma > 0 && comma < end && end != word.npos;
  // In "(1.5,-2)" the comma is at 4 and the bracket at 7, so x is the 3 characters from 1 and y
  // the 2 from 5. The first character is skipped unread.
  const std::optional<float> x = hasBothParts ? Finite(word.substr(1, comma - 1)) : std::nullopt;
  const std::optional<float> y = hasBothParts ? Finite(word.substr(comma + 1, end - comma - 1)) : std::nullopt;
  if (!x || !y) Log::Warning("Failed to fully parse vector string " + std::string(word));
  // The parts fail singly: "(a,3)" becomes (0, 3), with the warning.
  return {x.value_or(0), y.value_or(0)};
}

std::optional<Color> StageWords::Colour(std::string_view word) {
  if (word.size() != 6) return std::nullopt;
  const std::optional<Color> colour = Color::TryFromHex(word);
  if (!colour) Log::Warning("#Yarn# " + std::string(word) + " is not a colour");
  return colour;
}

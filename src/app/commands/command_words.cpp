/*
 * Fetches a word by its index and reads it as a number or a truth value. The typed readers all go
 * through Word, which checks the index before anything is parsed.
 */
#include "app/commands/command_words.h"

#include <cmath>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"

const std::string& CommandWords::Word(std::span<const std::string> words, std::size_t index) {
  // Index 0 is the command itself, so "givesc 100" has the indices 0 and 1, and 2 throws.
  if (index >= words.size()) throw OutOfRangeError("words", "A word is missing.");
  return words[index];
}

int32_t CommandWords::Whole(std::span<const std::string> words, std::size_t index) {
  if (const auto number = ParseInt(Word(words, index))) return *number;
  throw ArgumentError("Not a whole number.", words[index]);
}

float CommandWords::Decimal(std::span<const std::string> words, std::size_t index) {
  // "Not a number" and infinity can be valid results of parsing, but are refused here so that no
  // caller has to calculate with them.
  if (const auto number = ParseFloat(Word(words, index)); number && std::isfinite(*number)) return *number;
  throw ArgumentError("Not a number.", words[index]);
}

bool CommandWords::Truth(std::span<const std::string> words, std::size_t index) {
  if (const auto truth = ParseBool(Word(words, index))) return *truth;
  throw ArgumentError("Neither true nor false.", words[index]);
}

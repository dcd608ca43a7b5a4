/*
 * Searches and reshapes text for display. What changes single letters takes the text apart with
 * ToLetters and joins it again with FromLetters, so that a letter of several bytes is handled as
 * one.
 */
#include "utility/values/string_extensions.h"

#include "engine/core/data/text.h"
#include "utility/values/number_marks.h"

namespace StringExtensions {

// Ordinal does heed the case, whatever the name says; otherwise both sides are lowered first. An
// empty value is found in every text.
bool CaseInsensitiveContains(std::string_view text, std::string_view value, StringComparison stringComparison) {
  if (stringComparison == StringComparison::Ordinal) return text.find(value) != text.npos;
  return ToLower(text).find(ToLower(value)) != std::string::npos;
}

std::string AddSpacesToSentence(std::string_view text, bool) {
  std::u32string sentence;
  for (const char32_t letter : ToLetters(text)) {
    // A space goes only between a letter that isn't upper case and an upper one, so "MyABCBook"
    // becomes "My ABCBook".
    if (IsUpper(letter) && !sentence.empty() && sentence.back() != U' ' && !IsUpper(sentence.back())) sentence += U' ';
    sentence += letter;
  }
  return FromLetters(sentence);
}

std::string RemoveWhitespace(std::string_view input) {
  std::u32string letters = ToLetters(input);
  std::erase_if(letters, IsWhiteSpace);
  return FromLetters(letters);
}

std::string FirstLetterToUpperCase(std::string_view s) {
  std::u32string letters = ToLetters(s);
  if (!letters.empty()) letters.front() = ToUpper(letters.front());
  return FromLetters(letters);
}

std::string AddCommasToNumber(int64_t value) {
  // The pattern "#,###" has no digit that must appear, so 0 is written out by hand.
  return value == 0 ? "0" : NumberMarks::ForPlayer(FormatNumber(value, "#,###"));
}

}  // namespace StringExtensions

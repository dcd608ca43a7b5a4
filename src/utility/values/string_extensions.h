#pragma once
#include <cstdint>
#include <string>
#include <string_view>

namespace StringExtensions {

enum class StringComparison : int32_t { Ordinal, OrdinalIgnoreCase };
bool CaseInsensitiveContains(std::string_view text, std::string_view value, StringComparison stringComparison);

// "HelloWorld" to "Hello World"; "ABC" stays together either way.
std::string AddSpacesToSentence(std::string_view text, bool preserveAcronyms = true);
std::string RemoveWhitespace(std::string_view input);
std::string FirstLetterToUpperCase(std::string_view s);
std::string AddCommasToNumber(int64_t value);  // "1,234,567", with the marks of the player's language

}  // namespace StringExtensions

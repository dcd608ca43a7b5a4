/*
 * Reads numbers from text, changes the case of letters, mends broken UTF-8, and splits, joins,
 * replaces and trims. The number readers share one template, which accepts a text only when all of
 * it was read. Letters are decoded by NextLetter, one code point at a time, while Split and
 * Replace search plain bytes. Nothing is kept between calls.
 */
#include "engine/core/data/text.h"

#include <simdjson.h>
#include <unicode/uchar.h>
#include <unicode/utf8.h>

#include <algorithm>
#include <charconv>
#include <cmath>

namespace {

// Empty, malformed and overflowing texts all give nothing: "", "12a" and, for int32_t,
// "3000000000". An unsigned type takes no minus sign.
template <class Number>
std::optional<Number> ParseNumber(std::string_view text) {
  text = Trim(text);
  // from_chars takes no plus sign, so it is cut off here. In "+-5" it stays and makes the reading
  // fail; otherwise that would be read as -5.
  if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
  Number number{};
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
  if constexpr (std::is_floating_point_v<Number>)
    if (!std::isfinite(number)) return std::nullopt;  // "inf", "nan"
  return number;
}

// Moves place past the letter, or past broken bytes, for which it gives U+FFFD. The place must lie
// before the end of the text.
char32_t NextLetter(std::string_view text, std::size_t& place) {
  char32_t letter;
  U8_NEXT_OR_FFFD(text.data(), place, text.size(), letter);
  return letter;
}

// The count of letters stays, but their bytes may grow or shrink, so the text is encoded anew.
std::string Mapped(std::string_view text, char32_t (*map)(char32_t)) {
  std::u32string letters = ToLetters(text);
  std::ranges::transform(letters, letters.begin(), map);
  return FromLetters(letters);
}

}  // namespace

std::optional<int32_t> ParseInt(std::string_view text) { return ParseNumber<int32_t>(text); }
std::optional<uint32_t> ParseUInt(std::string_view text) { return ParseNumber<uint32_t>(text); }
std::optional<int64_t> ParseInt64(std::string_view text) { return ParseNumber<int64_t>(text); }
std::optional<float> ParseFloat(std::string_view text) { return ParseNumber<float>(text); }
std::optional<double> ParseDouble(std::string_view text) { return ParseNumber<double>(text); }
std::optional<bool> ParseBool(std::string_view text) {
  text = Trim(text);
  if (EqualsIgnoreCase(text, "true")) return true;
  if (EqualsIgnoreCase(text, "false")) return false;
  return std::nullopt;
}

char32_t ToUpper(char32_t letter) { return static_cast<char32_t>(u_toupper(static_cast<UChar32>(letter))); }
char32_t ToLower(char32_t letter) { return static_cast<char32_t>(u_tolower(static_cast<UChar32>(letter))); }
std::string ToUpper(std::string_view text) { return Mapped(text, ToUpper); }
std::string ToLower(std::string_view text) { return Mapped(text, ToLower); }

bool EqualsIgnoreCase(std::string_view a, std::string_view b) {
  // Each text has its own place, since the two cases of a letter may differ in bytes.
  std::size_t placeInA = 0, placeInB = 0;
  while (placeInA < a.size() && placeInB < b.size())
    if (ToUpper(NextLetter(a, placeInA)) != ToUpper(NextLetter(b, placeInB))) return false;
  return placeInA == a.size() && placeInB == b.size();
}

bool IsUpper(char32_t letter) { return u_isupper(static_cast<UChar32>(letter)); }
bool IsPunctuation(char32_t letter) { return u_ispunct(static_cast<UChar32>(letter)); }
bool IsWhiteSpace(char32_t letter) { return u_isUWhiteSpace(static_cast<UChar32>(letter)); }

std::u32string ToLetters(std::string_view text) {
  std::u32string letters;
  letters.reserve(text.size());
  for (std::size_t place = 0; place < text.size();) letters += NextLetter(text, place);
  return letters;
}

std::string FromLetters(std::u32string_view letters) {
  std::string text;
  text.reserve(letters.size());
  for (const char32_t letter : letters) {
    char bytes[U8_MAX_LENGTH];
    std::size_t size = 0;
    // The macro checks nothing, so surrogates and numbers above 0x10FFFF are swapped for U+FFFD
    // first.
    U8_APPEND_UNSAFE(bytes, size, letter <= 0x10FFFF && !U_IS_SURROGATE(letter) ? letter : U'\uFFFD');
    text.append(bytes, size);
  }
  return text;
}

bool IsWholeText(std::string_view text) { return simdjson::validate_utf8(text); }
std::string MendText(std::string_view text) {
  return IsWholeText(text) ? std::string(text) : FromLetters(ToLetters(text));
}

// An empty separator leaves the text in one piece. "a,,b," cut at "," gives "a", "", "b", "" or,
// without keepEmpty, "a" and "b". An empty text gives one empty part or none.
std::vector<std::string> Split(std::string_view text, std::string_view separator, bool keepEmpty) {
  std::vector<std::string> parts;
  for (bool isLast = false; !isLast;) {
    const std::size_t end = separator.empty() ? text.npos : text.find(separator);
    isLast = end == text.npos;
    if (keepEmpty || (isLast ? !text.empty() : end > 0)) parts.emplace_back(text.substr(0, end));
    if (!isLast) text.remove_prefix(end + separator.size());
  }
  return parts;
}

std::string Join(std::span<const std::string> parts, std::string_view separator) {
  std::string text;
  for (const std::string& part : parts) {
    // Told by address, so that an empty first part gets its separator too.
    if (&part != parts.data()) text += separator;
    text += part;
  }
  return text;
}

// What was put in isn't searched again: "aaa" with "aa" to "b" gives "ba". An empty from would
// match forever, so it changes nothing.
std::string Replace(std::string_view text, std::string_view from, std::string_view to) {
  std::string replaced;
  for (std::size_t at; !from.empty() && (at = text.find(from)) != text.npos; text.remove_prefix(at + from.size())) {
    replaced += text.substr(0, at);
    replaced += to;
  }
  return replaced += text;
}

// The answer is a view into the given text and lasts no longer than that.
std::string_view Trim(std::string_view text) {
  std::size_t begin = 0, end = text.size();
  for (std::size_t next = 0; next < end && IsWhiteSpace(NextLetter(text, next));) begin = next;
  while (end > begin) {
    // Steps back over trail bytes to the start of the last letter, since letters can be decoded
    // only forwards.
    std::size_t letter = end - 1;
    while (letter > begin && U8_IS_TRAIL(text[letter])) --letter;
    if (std::size_t place = letter; !IsWhiteSpace(NextLetter(text, place))) break;
    end = letter;
  }
  return text.substr(begin, end - begin);
}

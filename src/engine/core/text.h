#pragma once
#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

// Text for players and files, free of the machine's culture.

// A value for a template: Format("{0}/{1:00}", {month, day}).
using FormatArgument = std::variant<std::string, int64_t, double, float, bool>;
class FormatValue {
 public:
  FormatValue(const char* text) : value(std::string(text)) {}
  FormatValue(std::string text) : value(std::move(text)) {}
  FormatValue(std::string_view text) : value(std::string(text)) {}
  FormatValue(bool flag) : value(flag) {}
  FormatValue(float number) : value(number) {}
  FormatValue(double number) : value(number) {}
  template <std::integral Integer>
  FormatValue(Integer number) : value(static_cast<int64_t>(number)) {}
  FormatArgument value;
};

// Fills {0}, {0:00}, {1:0.00}, {0,5:D2}, {0:#,###}, {0:N0}; "{{" is a brace. Empty when the template
// is bad (an open brace, a number without an argument): templates come from translators.
std::optional<std::string> TryFormat(std::string_view pattern, std::span<const FormatValue> arguments);
// The same for templates written in code: a bad one throws InvalidDataError.
std::string Format(std::string_view pattern, std::initializer_list<FormatValue> arguments);

std::string ToText(int64_t number);
std::string ToText(float number);                          // the shortest text that reads back the same
std::string ToText(double number);
std::string ToText(double number, std::string_view format);   // "0.00", "#,###", "N0", "D2" ...; halves to even

// Numbers from text: all of it, with spaces around allowed.
std::optional<int32_t> ParseInt(std::string_view text);
std::optional<int64_t> ParseInt64(std::string_view text);
std::optional<double> ParseDouble(std::string_view text);
std::optional<bool> ParseBool(std::string_view text);      // "True", "false" ... in any case

std::string ToUpper(std::string_view text);                // whole of Unicode's simple mappings
std::string ToLower(std::string_view text);
bool EqualsIgnoreCase(std::string_view a, std::string_view b);
bool IsPunctuation(char32_t letter);
bool IsWhiteSpace(char32_t letter);

std::u32string ToLetters(std::string_view text);           // UTF-8 to code points; what is broken becomes U+FFFD
std::string FromLetters(std::u32string_view letters);

std::vector<std::string> Split(std::string_view text, std::string_view separator, bool keepEmpty = true);
std::string Join(std::span<const std::string> parts, std::string_view separator);
std::string Replace(std::string_view text, std::string_view from, std::string_view to);
std::string_view Trim(std::string_view text);

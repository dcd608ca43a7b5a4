#pragma once
#include <concepts>
#include <cstdint>
#include <initializer_list>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

// Text for players and files, free of the machine's culture. All text is UTF-8.

// Numbers and truth values as text: whole numbers plain, fractions as the shortest text that reads
// back the same ("0.1", "5", "1e+20"), "True" and "False".
std::string ToText(int64_t number);
std::string ToText(uint64_t number);
std::string ToText(float number);
std::string ToText(double number);
template <std::integral Integer>
std::string ToText(Integer number) {
  if constexpr (std::same_as<Integer, bool>)
    return number ? "True" : "False";
  else if constexpr (std::is_signed_v<Integer>)
    return ToText(static_cast<int64_t>(number));
  else
    return ToText(static_cast<uint64_t>(number));
}

// A value for a template: Format("{0}/{1:00}", {month, day}).
class FormatValue {
 public:
  FormatValue(const char* text) : _value(std::string(text)) {}
  FormatValue(std::string text) : _value(std::move(text)) {}
  FormatValue(std::string_view text) : _value(std::string(text)) {}
  FormatValue(float number) : _value(number) {}
  FormatValue(double number) : _value(number) {}
  template <std::integral Integer>
  FormatValue(Integer number) {
    if constexpr (std::same_as<Integer, bool>)
      _value = ToText(number);
    else
      _value = static_cast<int64_t>(number);
  }

  // Empty when the format is bad. Texts ignore it.
  std::optional<std::string> ToString(std::string_view format = {}) const;

 private:
  std::variant<std::string, int64_t, float, double> _value;
};

// Fills {0}, {0:00}, {1:0.00}, {0,5:D2}, {0:#,###}, {0:N0}; "{{" is a brace. Empty when the template
// is bad (an open brace, a number without an argument): templates come from translators.
std::optional<std::string> TryFormat(std::string_view pattern, std::span<const FormatValue> arguments);
// The same for templates written in code: a bad one throws InvalidDataError.
std::string Format(std::string_view pattern, std::initializer_list<FormatValue> arguments);

// A number in a format: "0.00", "#,###", "#0.0", "N0", "F1", "D2". Halves round to the even neighbour.
std::string FormatNumber(const FormatValue& number, std::string_view format);

// Numbers from text: all of it, with spaces around allowed.
std::optional<int32_t> ParseInt(std::string_view text);
std::optional<uint32_t> ParseUInt(std::string_view text);
std::optional<int64_t> ParseInt64(std::string_view text);
std::optional<float> ParseFloat(std::string_view text);
std::optional<double> ParseDouble(std::string_view text);
std::optional<bool> ParseBool(std::string_view text);  // "True", "false" ... in any case

std::string ToUpper(std::string_view text);  // Unicode's simple mappings: letter by letter
std::string ToLower(std::string_view text);
char32_t ToUpper(char32_t letter);
char32_t ToLower(char32_t letter);
bool EqualsIgnoreCase(std::string_view a, std::string_view b);
bool IsUpper(char32_t letter);
bool IsPunctuation(char32_t letter);
bool IsWhiteSpace(char32_t letter);

std::u32string ToLetters(std::string_view text);  // UTF-8 to code points; each broken part becomes U+FFFD
std::string FromLetters(std::u32string_view letters);
bool IsWholeText(std::string_view text);  // no letter is broken or cut
std::string MendText(std::string_view text);

std::vector<std::string> Split(std::string_view text, std::string_view separator, bool keepEmpty = true);
std::string Join(std::span<const std::string> parts, std::string_view separator);
std::string Replace(std::string_view text, std::string_view from, std::string_view to);
std::string_view Trim(std::string_view text);

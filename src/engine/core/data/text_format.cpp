/*
 * Writes numbers and fills templates. TryFormat copies plain text and hands what stands between
 * braces to FillPlace, which picks the argument and asks its ToString for the text. A number with
 * a format becomes a Decimal, a string of digits, and the format becomes a NumberFormat; Write
 * then rounds, pads and groups the digits. Without a format a number takes its shortest text. A
 * bad format or template travels up as an empty optional, which FormatNumber and Format turn into
 * an InvalidDataError.
 */
#include <unicode/uchar.h>

#include <algorithm>
#include <charconv>
#include <cmath>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"

// Numbers and templates as text.

namespace {

// Decimal digits of a number, so that halves are those a reader sees: 0.35 is one, whatever its bits say.
struct Decimal {
  bool isNegative = false;
  std::string whole, fraction;

  explicit Decimal(int64_t number) : Decimal(std::string_view(std::to_string(number))) {}
  // Cuts "-12.5" into the sign, "12" and "5". Without a point the fraction is empty.
  explicit Decimal(std::string_view text) : isNegative(text.starts_with('-')) {
    text.remove_prefix(isNegative);
    const std::size_t point = std::min(text.find('.'), text.size());
    whole = text.substr(0, point);
    fraction = text.substr(std::min(point + 1, text.size()));
  }

  // Only a 5 with nothing but zeros behind it is a half, and then the last digit kept decides: to
  // one decimal 0.25 gives 0.2 and 0.35 gives 0.4, but 0.251 gives 0.3. With no decimals the last
  // whole digit decides, so 2.5 gives 2 and 3.5 gives 4.
  void Round(std::size_t decimals) {
    if (fraction.size() <= decimals) return;
    const std::string dropped = fraction.substr(decimals);
    fraction.resize(decimals);
    const char last = decimals ? fraction.back() : whole.back();
    const bool isHalf = dropped.find_last_not_of('0') == 0 && dropped[0] == '5';
    if (isHalf ? (last - '0') % 2 != 0 : dropped[0] >= '5') Increase();
  }

  // Adds one to the last digit and carries from the fraction into the whole part: 9.99, cut to
  // 9.9, becomes 10.0.
  void Increase() {
    for (std::string* digits : {&fraction, &whole})
      for (auto digit = digits->rbegin(); digit != digits->rend(); ++digit) {
        if (*digit != '9') return void(++*digit);
        *digit = '0';
      }
    whole.insert(0, 1, '1');
  }
};

// Gives the shortest digits that read back as the same Number. A float must not be widened to
// double before this, or 0.35 would bring a tail of further digits.
template <class Number>
Decimal ToDecimal(Number number) {
  char text[400];  // the longest double in plain digits
  return Decimal({text, std::to_chars(text, text + sizeof text, number, std::chars_format::fixed).ptr});
}
Decimal ToDecimal(int64_t number) { return Decimal(number); }

struct NumberFormat {
  std::string_view before, after;  // text around the digits
  std::size_t leastWhole = 0, leastDecimals = 0, mostDecimals = 0;
  bool isGrouped = false;
};

// "0.00", "#,###", "+0%": digits that are always there, digits as needed, groups of three.
std::optional<NumberFormat> ReadPattern(std::string_view pattern) {
  const std::size_t begin = pattern.find_first_of("0#.,"), end = pattern.find_last_of("0#");
  if (begin > end || end == std::string_view::npos) return std::nullopt;
  const std::string_view digits = pattern.substr(begin, end + 1 - begin);
  const std::string_view whole = digits.substr(0, digits.find('.'));
  const std::string_view decimals = digits.substr(std::min(whole.size() + 1, digits.size()));
  if (whole.find_first_not_of("0#,") != std::string_view::npos ||
      decimals.find_first_not_of("0#") != std::string_view::npos)
    return std::nullopt;

  NumberFormat format{.before = pattern.substr(0, begin), .after = pattern.substr(end + 1)};
  // Counts the places from the first 0 on, without commas: "#,##0" asks for 1 digit, "0,000" for 5
  // - 0 - 1 = 4.
  if (const std::size_t first = whole.find('0'); first != std::string_view::npos)
    format.leastWhole = whole.size() - first - std::ranges::count(whole.substr(first), ',');
  format.leastDecimals = decimals.rfind('0') + 1;  // none found: -1 + 1
  format.mostDecimals = decimals.size();
  format.isGrouped = whole.find(',') != std::string_view::npos;
  return format;
}

// "D2", "N0", "F1": the named formats.
std::optional<NumberFormat> ReadNamed(std::string_view name) {
  std::size_t digits = name.starts_with('D') ? 1 : 2;
  // Relies on IsNamed, which has let through one or two digits here, so ParseInt has an answer.
  if (name.size() > 1) digits = static_cast<std::size_t>(*ParseInt(name.substr(1)));
  switch (name[0]) {
    case 'D':
      // Even D0 writes one digit, or zero would be an empty text.
      return NumberFormat{.leastWhole = std::max<std::size_t>(digits, 1)};
    case 'F':
      return NumberFormat{.leastWhole = 1, .leastDecimals = digits, .mostDecimals = digits};
    case 'N':
      return NumberFormat{.leastWhole = 1, .leastDecimals = digits, .mostDecimals = digits, .isGrouped = true};
    default:
      return std::nullopt;
  }
}

// One letter and at most two digits. Anything longer is read as a pattern.
bool IsNamed(std::string_view format) {
  const auto isDigit = [](char c) { return c >= '0' && c <= '9'; };
  return !format.empty() && format.size() <= 3 && u_isalpha(format[0]) &&
         std::ranges::all_of(format.substr(1), isDigit);
}

std::string Write(Decimal number, const NumberFormat& format) {
  // Rounding comes first, as it may add a whole digit or leave nothing but zeros: -0.04 in "0.0"
  // is "0.0", without a minus.
  number.Round(format.mostDecimals);
  const bool isZero = (number.whole + number.fraction).find_first_not_of('0') == std::string::npos;
  // A lone 0 goes, so that leastWhole decides whether one is written: 0.5 is "0.5" in "0.0" but
  // ".5" in "#.0".
  if (number.whole == "0") number.whole.clear();
  if (number.whole.size() < format.leastWhole) number.whole.insert(0, format.leastWhole - number.whole.size(), '0');
  // Drops trailing zeros, but keeps or adds those the format demands: in "0.0#" 1.50 becomes "1.5"
  // and 2 becomes "2.0".
  number.fraction.resize(std::max(number.fraction.find_last_not_of('0') + 1, format.leastDecimals), '0');
  // Works from the right, so that a new comma doesn't shift the places still to come: 1234567,
  // 1234,567, 1,234,567. Zeros from the padding are grouped too: 12 in "0,000" is "0,012".
  if (format.isGrouped)
    for (std::size_t place = number.whole.size(); place > 3; place -= 3) number.whole.insert(place - 3, 1, ',');

  std::string text(number.isNegative && !isZero ? "-" : "");
  text.append(format.before).append(number.whole);
  if (!number.fraction.empty()) text.append(".").append(number.fraction);
  return text.append(format.after);
}

template <class Number>
std::optional<std::string> TryFormatNumber(Number number, std::string_view format) {
  if (format.empty()) return ToText(number);
  if constexpr (std::is_floating_point_v<Number>) {
    // Infinity and NaN have no digits to lay out, so they ignore the format, even a bad one.
    if (!std::isfinite(number)) return ToText(number);
    if (format[0] == 'D') return std::nullopt;
  }
  const auto read = IsNamed(format) ? ReadNamed(format) : ReadPattern(format);
  return read ? std::optional(Write(ToDecimal(number), *read)) : std::nullopt;
}

// Plain digits where a reader would write them; the compiler's own choice is 1e+05 for 100000, and all
// 21 digits of some larger numbers.
template <class Number>
std::string ShortestText(Number number) {
  char digits[32];
  const double size = std::abs(static_cast<double>(number));
  // Zero needs its own case, or it would be "0e+00". The range also keeps plain digits within the
  // buffer: the longest are a sign, "0.", four zeros and 17 digits, 24 in all.
  const bool isPlain = size == 0 || (size >= 1e-5 && size < 1e15);
  const auto form = isPlain ? std::chars_format::fixed : std::chars_format::scientific;
  return {digits, std::to_chars(digits, digits + sizeof digits, number, form).ptr};
}

// What stands between the braces: "0", "0,5", "0:00", "0,5:D2".
std::optional<std::string> FillPlace(std::string_view place, std::span<const FormatValue> arguments) {
  // The colon is looked for before the comma, as a format may have commas of its own: "0:#,###"
  // has no width.
  const std::size_t colon = std::min(place.find(':'), place.size());
  const std::string_view format = place.substr(std::min(colon + 1, place.size()));
  const std::string_view position = place.substr(0, colon);
  const std::size_t comma = std::min(position.find(','), position.size());
  const auto index = ParseInt(position.substr(0, comma));
  const auto width = comma < position.size() ? ParseInt(position.substr(comma + 1)) : 0;
  if (!index || !width || *index < 0 || static_cast<std::size_t>(*index) >= arguments.size() || *width < -1000 ||
      *width > 1000)
    return std::nullopt;

  auto text = arguments[static_cast<std::size_t>(*index)].ToString(format);
  if (!text) return std::nullopt;
  const std::size_t wanted = static_cast<std::size_t>(std::abs(*width));
  // The width counts letters, not bytes. "0,5:D2" with 7 gives three spaces and "07"; a width of
  // -5 puts the spaces behind. A longer text isn't cut.
  const std::size_t letters = wanted > 0 ? ToLetters(*text).size() : 0;
  if (letters < wanted) text->insert(*width > 0 ? 0 : text->size(), wanted - letters, ' ');
  return text;
}

}  // namespace

std::string ToText(int64_t number) { return std::to_string(number); }
std::string ToText(uint64_t number) { return std::to_string(number); }
std::string ToText(float number) { return ShortestText(number); }
std::string ToText(double number) { return ShortestText(number); }

std::string FormatNumber(const FormatValue& number, std::string_view format) {
  if (auto text = number.ToString(format)) return *std::move(text);
  throw InvalidDataError("Not a number format: \"" + std::string(format) + "\"");
}

std::optional<std::string> FormatValue::ToString(std::string_view format) const {
  if (const auto* text = std::get_if<std::string>(&_value)) return *text;
  if (const auto* number = std::get_if<int64_t>(&_value)) return TryFormatNumber(*number, format);
  if (const auto* number = std::get_if<float>(&_value)) return TryFormatNumber(*number, format);
  return TryFormatNumber(std::get<double>(_value), format);
}

std::optional<std::string> TryFormat(std::string_view pattern, std::span<const FormatValue> arguments) {
  std::string text;
  while (!pattern.empty()) {
    const std::size_t brace = std::min(pattern.find_first_of("{}"), pattern.size());
    text += pattern.substr(0, brace);
    pattern.remove_prefix(brace);
    if (pattern.empty()) break;
    // With the argument 5, "{{{0}}}" gives "{5}": a doubled brace, a place, a doubled brace.
    if (pattern.starts_with("{{") || pattern.starts_with("}}")) {
      text += pattern[0];
      pattern.remove_prefix(2);
      continue;
    }
    const std::size_t end = pattern.find('}');
    if (end == 0 || end == std::string_view::npos) return std::nullopt;
    const auto filled = FillPlace(pattern.substr(1, end - 1), arguments);
    if (!filled) return std::nullopt;
    // Filled text isn't searched again, so an argument may contain braces.
    text += *filled;
    pattern.remove_prefix(end + 1);
  }
  return text;
}

std::string Format(std::string_view pattern, std::initializer_list<FormatValue> arguments) {
  if (auto text = TryFormat(pattern, std::span(arguments.begin(), arguments.size()))) return *std::move(text);
  throw InvalidDataError("A bad template: \"" + std::string(pattern) + "\"");
}

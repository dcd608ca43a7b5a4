/*
 * Formats a number and then puts the current group and decimal marks in place of "," and ".".
 */
#include "content/texts/shown_number.h"

namespace {

struct {
  std::string group = ",", point = ".";
} marks;

}  // namespace

void SetNumberMarks(std::string group, std::string point) { marks = {std::move(group), std::move(point)}; }

std::string ShownNumber(const FormatValue& number, std::string_view format) {
  std::string text;
  // One pass keeps swapped marks apart: "1,500.5" becomes "1.500,5".
  for (const char letter : FormatNumber(number, format))
    text += letter == ',' ? marks.group : letter == '.' ? marks.point : std::string(1, letter);
  return text;
}

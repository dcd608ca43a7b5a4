/*
 * Swaps the comma and the point of an already formatted number for the marks of the language set
 * last; until one is set, both stay as they are.
 */
#include "utility/values/number_marks.h"

namespace {

struct Marks {
  std::string_view thousands = ",", decimals = ".";
};
Marks current;

Marks MarksOf(SystemLanguage language) {
  using enum SystemLanguage;
  switch (language) {
    case Danish:
    case Dutch:
    case German:
    case Greek:
    case Indonesian:
    case Italian:
    case Portuguese:
    case Spanish:
    case Turkish:
    case Vietnamese:
      return {".", ","};
    case Finnish:
    case French:
    case Norwegian:
    case Russian:
    case Swedish:
      // A no-break space, so that a number isn't torn apart at the end of a line.
      return {"\u00A0", ","};
    default:
      return {};
  }
}

}  // namespace

void NumberMarks::SetLanguage(SystemLanguage language) { current = MarksOf(language); }

// Builds a new text in one pass, so a mark just put in isn't swapped again: in German "1,234.5"
// becomes "1.234,5".
std::string NumberMarks::ForPlayer(std::string_view number) {
  std::string text;
  for (const char letter : number) {
    if (letter == ',')
      text += current.thousands;
    else if (letter == '.')
      text += current.decimals;
    else
      text += letter;
  }
  return text;
}

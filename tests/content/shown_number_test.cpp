/*
 * Checks that numbers are written with the thousands and decimal marks of the chosen language, and
 * that text which merely looks like a number comes back unchanged. The language is shared state,
 * so each round puts English back for the next row.
 */
#include "content/texts/shown_number.h"

#include <gtest/gtest.h>

TEST(ShownNumber, HasTheMarksOfTheLanguage) {
  const struct {
    FormatValue Number;
    std::string_view Format;
    const char *English, *German;
  } cases[] = {{0, "#,0.##", "0", "0"},
               {1500, "#,0.##", "1,500", "1.500"},
               {-1234567.891, "#,0.##", "-1,234,567.89", "-1.234.567,89"},
               {2.0, "0.0", "2.0", "2,0"},
               {"1,5 or 2.5", "#,0.##", "1,5 or 2.5", "1,5 or 2.5"}};
  for (const auto& [number, format, english, german] : cases) {
    EXPECT_EQ(ShownNumber(number, format), english);
    NumberMarks::SetLanguage(SystemLanguage::German);
    EXPECT_EQ(ShownNumber(number, format), german);
    NumberMarks::SetLanguage(SystemLanguage::English);
  }
}

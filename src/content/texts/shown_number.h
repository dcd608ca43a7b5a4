#pragma once
#include "engine/core/data/text.h"
#include "utility/values/number_marks.h"

// A number as the player's language writes it, for every number that a player reads: ShownNumber(1500) is "1,500" and
// ShownNumber(2.5) "2.5", in German "1.500" and "2,5". A text stays as it is.
inline std::string ShownNumber(const FormatValue& number, std::string_view format = "#,0.##") {
  constexpr std::string_view NoFormat = "?";  // which only a text takes
  if (const auto text = number.ToString(NoFormat)) return *text;
  return NumberMarks::ForPlayer(FormatNumber(number, format));
}

#pragma once
#include <string>
#include <string_view>

#include "engine/core/data/text.h"

// A number as the player's language writes it, for every number that a player reads: ShownNumber(1500) is "1,500" and
// ShownNumber(2.5) "2.5", in German "1.500" and "2,5".
std::string ShownNumber(const FormatValue& number, std::string_view format = "#,0.##");

// The marks of the language, by the texts NUMBER_GROUP and NUMBER_POINT.
void SetNumberMarks(std::string group, std::string point);

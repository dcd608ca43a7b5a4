#pragma once
#include <cstdint>
#include <optional>
#include <string_view>

#include "engine/core/values/values.h"

// The words of a story's commands as values. What can't be read is 0 or false: no word holds up a story.
//
//   StageWords::Point("(1.5,-2)") == Vector2{1.5f, -2};  StageWords::Number("soon") == 0
namespace StageWords {

float Number(std::string_view word);
int32_t Whole(std::string_view word);
bool Truth(std::string_view word);

bool NamesDog(std::string_view word);  // as a place: its head
bool IsPoint(std::string_view word);
Vector2 Point(std::string_view word);  // warns of a broken one

std::optional<Color> Colour(std::string_view word);  // "FFD9A0"; warns of six letters that are none

}  // namespace StageWords

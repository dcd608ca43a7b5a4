#pragma once
#include <string_view>

#include "engine/story/story_value.h"

// What the signs of the language do. Both throw InvalidDataError for a sign that there isn't.
StoryValue ApplyOperator(std::string_view sign, const StoryValue& value);  // not, -
StoryValue ApplyOperator(std::string_view sign, const StoryValue& left, const StoryValue& right);

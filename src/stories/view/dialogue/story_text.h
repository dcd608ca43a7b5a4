#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "engine/draw/text/text_layout.h"

// A story's line on its way into the box.
namespace StoryText {

std::string ForDisplay(std::string_view line);  // "++" within a tag stands for "#"
int32_t TypingSteps(std::string_view display);  // one for each 16-bit unit, those of tags too

// The nearest that a label has; none for a word that isn't known.
std::optional<TextAnchor> Anchor(std::string_view verticalAlignment);
std::optional<TextAlign> Align(std::string_view horizontalAlignment);

}  // namespace StoryText

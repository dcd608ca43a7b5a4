#pragma once
#include <cstdint>
#include <string>
#include <vector>

// Whether a line may begin with a letter. Inside a Japanese phrase only when the whole phrase is too wide.
enum class LineBreak : uint8_t { Never, AtNeed, Welcome };

// Where a line may end, by the rules of each script: after blanks and hyphens, between Chinese letters except before
// closing signs, between Japanese phrases, and between Thai words, which no blank parts. One answer for each letter.
std::vector<LineBreak> FindLineBreaks(std::u32string_view text, const std::string& language);

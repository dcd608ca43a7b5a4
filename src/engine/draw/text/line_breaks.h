#pragma once
#include <string>
#include <string_view>
#include <vector>

// Where a line may end, by the rules of each script: after blanks and hyphens, between Chinese and
// Japanese letters except before closing signs, and between Thai words, which no blank parts.
// One answer for each letter: whether a line may begin with it.
std::vector<bool> FindLineBreaks(std::u32string_view text, const std::string& language);

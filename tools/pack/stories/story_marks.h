#pragma once
#include <string>
#include <string_view>
#include <vector>

// What stands in a shown text without being read out: {0}, <tags> and an option's [$variable]. Sorted; a bracket
// that lacks its partner is a mark of its own.
std::vector<std::string> MarksOf(std::string_view text);

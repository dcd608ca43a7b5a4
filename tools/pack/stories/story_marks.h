#pragma once
#include <string>
#include <string_view>
#include <vector>

// What stands in a shown text without being read out: {0}, <tags> and an option's [$variable]. In their order; a
// bracket that lacks its partner is a mark of its own.
std::vector<std::string> MarksOf(std::string_view text);

// Whether each tag is closed after it was opened, and none is closed besides.
bool AreTagsPaired(const std::vector<std::string>& marks);

#pragma once
#include <string>
#include <vector>

#include "tables.h"

// A language that has texts has all of them, in the same areas, each with the values and tags of its English. Only the
// area "Debug" stays English. Each problem as "file:line: what is wrong".
std::vector<std::string> CheckTranslations(const std::vector<SourceTexts>& areas);

#pragma once
#include <filesystem>
#include <string>
#include <vector>

#include "tables.h"

// Each translation has the values and tags of its English. A language that players can choose, one of the settings'
// SupportedLanguages, has all texts, in the same areas; only the area "Debug" stays English. Each problem as
// "file:line: what is wrong".
std::vector<std::string> CheckTranslations(const std::vector<SourceTexts>& areas,
                                           const std::filesystem::path& settings);

#pragma once
#include <filesystem>
#include <string>
#include <vector>

#include "references.h"

// Tells the recipes and letters that no player ever gets, as "file:line: what is wrong": they come only where other
// content names them.
std::vector<std::string> CheckReach(const std::vector<SourceTable>& tables, const References& references,
                                    const std::filesystem::path& assets);

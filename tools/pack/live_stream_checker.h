#pragma once
#include <filesystem>
#include <string>
#include <vector>

#include "references.h"
#include "scene_checker.h"

// Checks that the live streams' file names only viewers, rules, dogs, items, pictures and templates that are there.
// Each problem as "file:line: what is wrong". Content without that file has none.
std::vector<std::string> CheckLiveStreams(const std::filesystem::path& file, const References& references,
                                          const SceneChecker& scenes);

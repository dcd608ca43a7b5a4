#pragma once
#include <filesystem>
#include <string>
#include <vector>

#include "references.h"

// Checks the settings file of the dogs' favourites against the tables: every dog is there once, with the four
// favourites that stories and upgrades go by, and likes only what exists. Each problem as "file:line: what is wrong".
std::vector<std::string> CheckFavorites(const std::filesystem::path& file, const SourceTable& dogs,
                                        const References& references);

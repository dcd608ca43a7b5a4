#pragma once
#include <filesystem>
#include <string>

#include "bundle_rules.h"

// Makes the bundles of one rule in this folder. Throws InvalidDataError, which names the file at fault.
void MakeBundles(const BundleRule& rule, const std::filesystem::path& assets, const std::filesystem::path& folder);

// Changes whenever MakeBundles would make something else.
std::string KeyOf(const BundleRule& rule, const std::filesystem::path& assets);

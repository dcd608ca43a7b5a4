#pragma once
#include <filesystem>
#include <map>
#include <string>

// Writes a content bundle: a plain zip file, always the same for the same contents.
void WriteBundle(const std::filesystem::path& path, const std::map<std::string, std::string>& files);

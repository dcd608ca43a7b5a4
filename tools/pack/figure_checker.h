#pragma once
#include <filesystem>
#include <string>
#include <vector>

// What a rig's folder (dog_art.h) names but doesn't have, as "file:line: what is missing": parts, markings and colours
// of its figures, which would be painted without them, and the sizes of pictures.
std::vector<std::string> CheckFigures(const std::filesystem::path& folder);

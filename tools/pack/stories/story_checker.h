#pragma once
#include <filesystem>
#include <string>
#include <vector>

#include "story_content.h"

// All that is wrong with a folder of stories and with its translations, as "file:line: what", in the order of the
// files.
std::vector<std::string> CheckStories(const std::filesystem::path& folder, const StoryContent& content);

#pragma once
#include <filesystem>
#include <string>
#include <vector>

#include "story_content.h"

// All that is wrong with a folder of stories and with its translations, as "file:line: what", in the order of the
// files. A folder that is to have all stories needs a scene for each row of DogYarn, and a story that unlocks each
// row of StoryPosts.
enum class StoriesWanted { Any, All };
std::vector<std::string> CheckStories(const std::filesystem::path& folder, const StoryContent& content,
                                      StoriesWanted wanted = StoriesWanted::Any);

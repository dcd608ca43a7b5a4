#pragma once
#include <cstdint>
#include <string>
#include <string_view>

class PlayerProfileData;
struct StoryElement;

// What follows from the stories of a profile.
namespace Posts {

int32_t CountWritten(const PlayerProfileData& profile);
int32_t Followers(int32_t writtenPosts);            // they aren't stored
void RemoveDuplicates(PlayerProfileData& profile);  // the first of each ID stays

std::string_view DogOf(const StoryElement& story);  // what stands before the first "_"; empty without one
std::string_view BundleOf(const StoryElement& story);
std::string ThumbnailOf(const StoryElement& story);  // in that bundle; the large picture has the story's ID

}  // namespace Posts

/*
 * Derives post counts, followers and picture names from a profile's stories, and drops repeated
 * ones.
 */
#include "profile/model/posts.h"

#include <algorithm>
#include <set>

#include "profile/model/player_profile_data.h"

int32_t Posts::CountWritten(const PlayerProfileData& profile) {
  return static_cast<int32_t>(std::ranges::count_if(profile.UnlockedStories, &StoryElement::IsPosted));
}

int32_t Posts::Followers(int32_t writtenPosts) {
  const double posts = writtenPosts;
  // Ten posts give 2680 followers. The cap comes before the cast, because a double beyond int32_t
  // can't be converted.
  return static_cast<int32_t>(std::min<double>(posts * posts * 50.0 * 0.5361785853, INT32_MAX));
}

void Posts::RemoveDuplicates(PlayerProfileData& profile) {
  std::set<std::string> seen;
  // insert reports false for an ID it already holds, so later copies go.
  std::erase_if(profile.UnlockedStories, [&](const StoryElement& story) { return !seen.insert(story.ID).second; });
}

std::string_view Posts::DogOf(const StoryElement& story) {
  // "rex_3" gives "rex". The view points into the story and must not outlive it.
  const std::size_t end = story.ID.find('_');
  return std::string_view(story.ID).substr(0, end == std::string::npos ? 0 : end);
}

std::string_view Posts::BundleOf(const StoryElement& story) {
  return story.Bundle.empty() ? std::string_view("storyimages") : story.Bundle;
}

// An event's bundle brings one size only.
std::string Posts::ThumbnailOf(const StoryElement& story) {
  return story.Bundle.empty() ? story.ID + "_Small" : story.ID;
}

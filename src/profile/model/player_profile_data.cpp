/*
 * Records unlocked stories, each ID once, and resets the profile. Both ways to unlock end in
 * UnlockEventStoryElement, which needs RegisterManagers to have run, since it takes the time from
 * there.
 */
#include "profile/model/player_profile_data.h"

#include <algorithm>

#include "app/time/time_manager.h"
#include "engine/core/run/container.h"

bool PlayerProfileData::IsStoryElementAdded(std::string_view storyID) const {
  return std::ranges::count(UnlockedStories, storyID, &StoryElement::ID) > 0;
}

bool PlayerProfileData::UnlockStoryElement(const std::string& dogID, const std::string& storyID) {
  // Dog "rex" and story "3" give "rex_3"; the empty bundle marks a story that belongs to no event.
  return UnlockEventStoryElement(dogID + "_" + storyID, "");
}

bool PlayerProfileData::UnlockEventStoryElement(std::string storyID, std::string bundleID) {
  if (IsStoryElementAdded(storyID)) return false;
  UnlockedStories.push_back(
      {.ID = std::move(storyID), .Bundle = std::move(bundleID), .CreationTime = _timeManager->GetTime()});
  return true;
}

// The time manager stays, so stories can be unlocked again afterwards.
void PlayerProfileData::Clear() {
  PlayerName.clear();
  PlayerMotto.clear();
  UnlockedStories.clear();
  Avatar.Clear();
  AvatarColors.Clear();
}

void PlayerProfileData::RegisterManagers(Container& scene) { _timeManager = &scene.Get<TimeManager>(); }

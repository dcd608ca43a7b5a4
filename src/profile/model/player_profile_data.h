#pragma once
#include <deque>
#include <string>
#include <string_view>

#include "app/state/data_bucket_base.h"
#include "profile/model/story_element.h"
#include "utility/serializable/serializable_dictionary.h"

class TimeManager;

// Who the player is to the others.
class PlayerProfileData : public DataBucketBase {
 public:
  std::string PlayerName, PlayerMotto;
  SerializableStringDictionary Avatar, AvatarColors;  // by the part of the body
  std::deque<StoryElement> UnlockedStories;           // in the order in which they were unlocked

  bool IsStoryElementAdded(std::string_view storyID) const;
  bool UnlockStoryElement(const std::string& dogID, const std::string& storyID);  // false when it was
  bool UnlockEventStoryElement(std::string storyID, std::string bundleID);

  void Clear() override;
  void RegisterManagers(Container& scene) override;

 private:
  Handle<TimeManager> _timeManager;
  DESCRIBE(PlayerName, PlayerMotto, Avatar, AvatarColors, UnlockedStories)
};

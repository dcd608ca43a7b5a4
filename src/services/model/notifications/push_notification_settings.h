#pragma once
#include <string>
#include <vector>

#include "engine/core/data/described.h"

// The keys of the notifications' texts, of which one is drawn each time: settings/notifications.json.
struct PushNotificationSettings {
  using Keys = std::vector<std::string>;

  Keys OneDayStrings, SevenDayStrings, LoyaltyEmptyStrings;  // {0}: any dog
  Keys StoryStrings, NewDogStrings;                          // {0}: the dog that reaches a level
  Keys KitchenStrings, FurnitureStrings;                     // {0}: the last recipe of the queue
  Keys DonationStrings, StoreStrings, LiveStreamReadyStrings;

  DESCRIBE(OneDayStrings, SevenDayStrings, LoyaltyEmptyStrings, StoryStrings, NewDogStrings, KitchenStrings,
           FurnitureStrings, DonationStrings, StoreStrings, LiveStreamReadyStrings)
};

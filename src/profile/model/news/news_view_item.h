#pragma once
#include <string>
#include <vector>

#include "content/rows/rewards/reward_bundle_item.h"

// A post of the about window's news. Its texts come from the server and are shown as they stand.
struct NewsViewItem {
  std::string ID, Title, Body, ButtonText, ButtonLinkURL, ImageURL;
  std::vector<RewardBundleItem> Rewards;
  bool IsActive = false;
  bool IncentiveGiven = false;  // the rewards have been paid
  std::string LanguageCode;
};

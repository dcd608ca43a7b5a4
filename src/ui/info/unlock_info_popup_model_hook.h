#pragma once
#include <string>
#include <vector>

#include "content/rows/quests/milestone_to_unlocks.h"
#include "engine/core/run/event.h"

// Whoever shows an unlock asks here for the popup that tells what it brings.
//
//   _unlockInfo.ShowPopup(UnlockDisplayTypes::Kitchen, recipeIDs);
class UnlockInfoPopupModelHook : public Tracked {
 public:
  void ShowPopup(UnlockDisplayTypes type, const std::vector<std::string>& strings) {
    OnShowInfoRequested(type, strings);
  }

  Event<UnlockDisplayTypes, const std::vector<std::string>&> OnShowInfoRequested;
};

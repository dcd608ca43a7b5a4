#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/event.h"

enum class UnlockDisplayTypes : int32_t { None, Workshop, Kitchen, CoinCap, Shop, Item, ItemChance };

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

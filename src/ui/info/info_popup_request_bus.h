#pragma once
#include <string>

#include "content/rows/rewards/reward_types.h"
#include "economy/model/inventory_item.h"
#include "engine/core/data/text.h"
#include "engine/core/run/event.h"

// Whoever shows an item asks here to have it explained, and never knows which popup answers.
//
//   _infoPopups.ShowInfoPopup(reward.ItemID, reward.RewardType);
class InfoPopupRequestBus : public Tracked {
 public:
  void ShowInfoPopup(InventoryItem item) { OnShowInfoRequestedByItem(item); }
  void ShowInfoPopup(std::string item, RewardTypes type) { OnShowInfoRequestedByID(item, type); }
  // For a slot: its stack if it has one, else its id. False when it has neither.
  bool ShowInfoPopupFor(const InventoryItem& stack, const std::string& id, RewardTypes type) {
    if (stack.IsEmpty() && Trim(id).empty()) return false;
    stack.IsEmpty() ? ShowInfoPopup(id, type) : ShowInfoPopup(stack);
    return true;
  }

  Event<const InventoryItem&> OnShowInfoRequestedByItem;
  Event<const std::string&, RewardTypes> OnShowInfoRequestedByID;
  Event<> OnHideInfoRequested;
};

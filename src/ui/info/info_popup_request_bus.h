#pragma once
#include <string>

#include "content/rows/rewards/reward_types.h"
#include "economy/model/inventory_item.h"
#include "engine/core/event.h"

// Whoever shows an item asks here to have it explained, and never knows which popup answers.
//
//   _infoPopups.ShowInfoPopup(reward.ItemID, reward.RewardType);
class InfoPopupRequestBus : public Tracked {
 public:
  void ShowInfoPopup(InventoryItem item) { OnShowInfoRequestedByItem(item); }
  void ShowInfoPopup(std::string item, RewardTypes type) { OnShowInfoRequestedByID(item, type); }

  Event<const InventoryItem&> OnShowInfoRequestedByItem;
  Event<const std::string&, RewardTypes> OnShowInfoRequestedByID;
  Event<> OnHideInfoRequested;
};

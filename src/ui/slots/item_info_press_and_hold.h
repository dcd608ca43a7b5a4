#pragma once
#include <string>

#include "content/rows/rewards/reward_types.h"
#include "economy/model/inventory_item.h"
#include "ui/slots/hold_source.h"

class InfoPopupRequestBus;

// Asks for an item's popup when it is held. A drag ends the hold and goes on to the list around it.
//
//   <ItemInfoPressAndHold _holdingTime="0.35"/>
//   _hold->SetItem(reward.ItemID, reward.RewardType);
class ItemInfoPressAndHold : public HoldSource, public IDragHandler {
 public:
  // Neither clears the other, and a stack goes before an id.
  void SetItem(std::string itemID, RewardTypes type);
  void SetItem(InventoryItem item) { _inventoryItem = std::move(item); }

  void SetShowInfoOnHold(bool show) { _showInfoOnHold = show; }
  void SetShowInfoOnRelease(bool show) { _showInfoOnRelease = show; }

  void ShowInfo() override;  // and the press under way drags and taps nothing any more
  void ShowInfoTapHook();

  void Initialise(Container& container) override;

 private:
  void OnRelease(Touch& touch) override;
  void OnBeginDrag(Touch& touch) override;
  void OnDrag(Touch& touch) override;
  void OnEndDrag(Touch& touch) override;
  bool RequestPopup();

  bool _showInfoOnRelease = false;

  Maybe<InfoPopupRequestBus> _popupHook;
  std::string _itemID;
  RewardTypes _type = RewardTypes::Unknown;
  InventoryItem _inventoryItem;
  DESCRIBE_MORE(HoldSource, _showInfoOnRelease)
  CALLABLE(&ItemInfoPressAndHold::ShowInfoTapHook)
};

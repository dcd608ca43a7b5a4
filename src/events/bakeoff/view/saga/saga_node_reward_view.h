#pragma once
#include "ui/slots/item_slot.h"

// A station's reward, without its quantity.
// Nothing in the game uses it yet.
class SagaNodeRewardView : public Component {
 public:
  void SetItemInformation(const RewardBundleItem& item) { _itemSlot->SetItemInformation(item, {}, true); }

 private:
  Handle<ItemSlot> _itemSlot;
  DESCRIBE(_itemSlot)
};

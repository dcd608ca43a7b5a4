#pragma once
#include <vector>

#include "livestream/view/goal_images.h"
#include "ui/slots/item_slot.h"
#include "ui/widgets/stub_factory.h"

// A prize on the summary, with the star of the goal that has won it.
class LiveStreamRewardStub : public Component {
 public:
  using Factory = StubFactory<LiveStreamRewardStub>;

  void SetElements(const InventoryItem& item, int32_t goalIndex) {
    _itemSlot->SetItemInformation(item, {}, true);
    ShowGoalImage(_goalImages, goalIndex);
  }

 private:
  Handle<ItemSlot> _itemSlot;
  std::vector<Handle<Object>> _goalImages;
  DESCRIBE(_itemSlot, _goalImages)
};

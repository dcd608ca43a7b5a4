#pragma once
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "ui/slots/item_slot.h"
#include "ui/widgets/stub_factory.h"

// One reward of a news post; covered and stamped once it has been collected.
class NewsPostRewardDisplay : public Component {
 public:
  using Factory = StubFactory<NewsPostRewardDisplay>;

  void SetRewardInfo(const RewardBundleItem& item);
  void SetState(bool redeemed);
  void RunCollectRewardFeedback();

 private:
  Handle<ItemSlot> _itemSlot;
  Handle<Label> QuantityNumberText;
  Handle<Image> RedeemedCover, CollectedStampImage;
  DESCRIBE(_itemSlot, QuantityNumberText, RedeemedCover, CollectedStampImage)
};

#pragma once
#include "content/rows/rewards/reward_bundle.h"
#include "ui/slots/renderers/item_slot_renderer.h"

// Rewards that come together. One without a picture keeps the template's parcel.
class ItemSlotBundle : public ItemSlotRenderer {
 public:
  void SetItem(const RewardBundle& bundle) {
    _rarityDisplay->UpdateDisplay(bundle);
    if (!bundle.SpriteBundle.empty()) LoadIcon(bundle.SpriteBundle, bundle.SpriteName);
  }
  DESCRIBE_MORE(ItemSlotRenderer)
};

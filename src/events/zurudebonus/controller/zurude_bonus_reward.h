/*
 * Presents one rung of a ZurudeBonusEventConfig through the IClaimableReward interface. It holds
 * only the event and an index: price, names and reward are looked up in the tuning data at each
 * call, and the sold-out and purchase answers are asked of the event, so nothing here has to be
 * refreshed after a claim.
 */
#pragma once
#include "events/zurudebonus/controller/zurude_bonus_event_config.h"

// A rung of the event's ladder as its window sees it.
class ZurudeBonusReward : public IClaimableReward {
 public:
  ZurudeBonusReward(const ZurudeBonusEventConfig& event, int32_t index) : _event(&event), _index(index) {}

  int32_t Index() const override { return _index; }
  float Price() const override { return static_cast<float>(Rung().Cost); }
  bool IsSoldout() const override { return _event->IsClaimableItemSoldout(_index); }
  bool CanPurchase() const override { return _event->CanPurchaseClaimableItem(_index); }
  const RewardBundleItem& Reward() const override { return Rung().Reward; }
  const std::string& RewardNameID() const override { return Rung().ItemNameID; }
  const std::string& RewardIconBundleID() const override { return Rung().ItemIconBundleID; }
  const std::string& RewardIconSpriteName() const override { return Rung().ItemIconSpriteName; }

 private:
  // An index outside Rewards makes at() throw instead of reading past the end.
  const EventReward& Rung() const { return _event->TuningData().Rewards.at(_index); }

  Handle<const ZurudeBonusEventConfig> _event;
  int32_t _index;
};

/*
 * Declares the display of a single day, whose images and labels come from the scene file. A state
 * is set outright by the Set methods or reached through the tasks, which expect the matching state
 * beforehand.
 */
#pragma once
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/files/references.h"
#include "ui/slots/item_slot.h"

// One day of the calendar.
class LoginBonusRewardDisplay : public Component {
 public:
  using Factory = std::function<Handle<LoginBonusRewardDisplay>()>;

  // Takes the number as the player reads it, so the first day is 1.
  void SetDayNumber(int32_t number) { OrderNumberText->SetText(std::to_string(number)); }
  void SetRewardInfo(const RewardBundleItem& item);
  Vector3 GetRewardPosition() const { return ItemSlot->Owner().Position(); }

  void SetRedeemedState();
  void SetNextRewardState();
  void SetLockedState();
  void SetCurrentRewardState();

  Task BeforeCollectRewardFeedback();
  Task AfterCollectRewardFeedback();
  Task RunNextRewardSequence();

 private:
  // Shared by the redeemed and the locked cover, which let the reward show through.
  static constexpr float COVER_ALPHA = 0.5f;

  void ShowQuantity(int32_t least, int32_t most);

  Handle<Label> OrderNumberText, QuantityNumberText;
  // The leading colons are needed because the member hides the type of the same name.
  Handle<::ItemSlot> ItemSlot;
  Handle<Image> TrophyImage, RedeemedCover, LockedCover, CollectedStampImage;
  DESCRIBE(OrderNumberText, TrophyImage, ItemSlot, QuantityNumberText, RedeemedCover, LockedCover, CollectedStampImage)
};

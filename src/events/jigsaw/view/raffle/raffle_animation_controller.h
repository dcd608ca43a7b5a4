#pragma once
#include "content/rows/rewards/reward_bundle_item.h"
#include "engine/motion/state_machine.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/files/references.h"
#include "ui/slots/item_slot.h"

// Plays a draw: the drum turns, the prizes come one by one, and at the end all lie side by side. The clips say when.
class RaffleAnimationController : public Component {
 public:
  Event<> OnAllShown;

  bool IsDrawing() const { return _animator->State() != "Idle" && _animator->State() != "TutorialA"; }
  void PlayIntroAnimation() { _animator->Play("TutorialA"); }
  void PlayRaffleAnimation(std::vector<RewardBundleItem> rewards, bool isRare);

  // For the clips and the skip control.
  void DisplayItem();
  void DisplayAllItem();
  void FlagSkip();

  void OnCreate() override { ShowTokens(); }

 private:
  void SetRemaining(int32_t count);
  void ShowTokens();
  Task ClearSkipTrigger();

  Handle<StateMachine> _animator;
  Handle<ItemSlot> _oneByOneSlot;
  Handle<Object> _endSlotParent;
  Template _endSlot;
  Handle<Label> _tokensCount;

  std::vector<Handle<ItemSlot>> _endSlots;  // as many as the richest press has needed
  std::vector<RewardBundleItem> _rewards;
  int32_t _remaining = 0;
  TaskRun _skipClearing;
  DESCRIBE(_animator, _oneByOneSlot, _endSlotParent, _endSlot, _tokensCount)
  CALLABLE(&RaffleAnimationController::DisplayItem, &RaffleAnimationController::DisplayAllItem,
           &RaffleAnimationController::FlagSkip)
};

#pragma once
#include "engine/motion/particle_view.h"
#include "engine/motion/tween.h"
#include "engine/scene/drawing/label.h"
#include "ui/slots/item_slot.h"

// One heap of earth in the garden bed, with a thought of what may lie under it.
class DigSpot : public Component {
 public:
  int32_t Index = 0;
  Handle<Object> DogTarget, RewardFeedbackTarget;  // where the dog stands to dig; where the reward flies from
  Handle<ParticleView> DirtParticles;

  void ShowReward(const RewardBundleItem& item);
  void ShowHole(bool isOpen);
  void TransitionThoughtBubble(bool active);

 private:
  Handle<Object> DirtPileImage, HoleImage, Bubble;
  Handle<ItemSlot> ItemView;
  Handle<Label> AmountText;  // on a chip, its parent
  TweenRun _transition;
  bool _isThinking = false;
  DESCRIBE(Index, DogTarget, RewardFeedbackTarget, DirtParticles, DirtPileImage, HoleImage, Bubble, ItemView,
           AmountText)
};

/*
 * Shows a spot either as a heap with its reward or as an open hole, and lets the thought over it
 * grow and shrink.
 */
#include "economy/view/dig/dig_spot.h"

#include "content/texts/shown_number.h"

void DigSpot::ShowReward(const RewardBundleItem& item) {
  ShowHole(false);
  ItemView->SetItemInformation(item, {}, true);
  AmountText->Owner().Parent()->SetActive(item.ItemCount >= 2);
  AmountText->SetText("x" + ShownNumber(item.ItemCount));
}

void DigSpot::ShowHole(bool isOpen) {
  DirtPileImage->SetActive(!isOpen);
  HoleImage->SetActive(isOpen);
}

void DigSpot::TransitionThoughtBubble(bool active) {
  constexpr float Duration = 0.15f;
  if (std::exchange(_isThinking, active) == active) return;
  _transition.Stop();
  if (active) Bubble->SetLocalScale(0.f);
  Bubble->SetActive(true);
  // Shrinking needs the bubble awake until the end, so it is put to sleep only when the tween is
  // done.
  _transition =
      Tween::Scale(*Bubble, active ? 1.f : 0.f, Duration).Then({*this, [=, this] { Bubble->SetActive(active); }});
}

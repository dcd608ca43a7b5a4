/*
 * Fills the heart from one loyalty value to another over _animationTime and counts the gain beside
 * it. UpdateLoyalty notes the target and starts Fill, which calls ShowGain each frame with the
 * curve's share and bumps the heart's scale. Celebrate follows only when this fill has brought the
 * loyalty up to max.
 */
#include "dogs/view/loyalty/loyalty_view.h"

#include "app/audio/i_audio_interface.h"
#include "content/texts/shown_number.h"
#include "engine/core/run/clock.h"

namespace {

constexpr float LongerWhenFull = 0.5f;  // seconds

}  // namespace

void LoyaltyView::Initialise(Container& container) {
  ScaleInOutView::Initialise(container);
  _audioInterface = &container.Get<IAudioInterface>();
  OnOpening.Add(*this, [this] { Heart->SetActive(true); });
}

void LoyaltyView::SetLoyalty(float value, float max) {
  if (Animating()) return;
  HeartText->SetText("");
  HeartFill->SetAmount(value / max);
  LoyaltyFullImage->SetEnabled(value >= max);
}

void LoyaltyView::UpdateLoyalty(float from, float to, float max) {
  LoyaltyTarget = to;
  // During a running fill only the new target counts; from and max stay those with which the fill
  // began.
  if (!_fill.IsRunning()) _fill = Start(Fill(from, max));
}

// A heart that was full already belongs to a friend for good: there is nothing to count, and no new story to announce.
Task LoyaltyView::Fill(float from, float max) {
  LoyaltyFullImage->SetEnabled(from >= max);
  HeartText->Owner().SetActive(true);
  for (const double start = Clock::Time(); Clock::Time() - start < _animationTime; co_await NextFrame()) {
    const auto time = static_cast<float>(Clock::Time() - start) / _animationTime;
    ShowGain(from, HeartFillCurve.At(time), max);
    Heart->SetLocalScale(HeartBumpCurve.At(time));
  }
  // The loop stops without drawing the end itself, so the full share is shown here, whatever the
  // curve gives near 1.
  ShowGain(from, 1, max);
  _lastLoyalty = LoyaltyTarget;
  if (LoyaltyTarget >= max && from < max) Celebrate();
}

void LoyaltyView::ShowGain(float from, float share, float max) {
  // From 40 to 55 of 100, a share of 0.4 gives a gain of 6: the text reads +6 and the heart is
  // filled to 0.46. A loss moves the heart too, but shows no text.
  const float gain = (LoyaltyTarget - from) * share;
  HeartText->SetText(LoyaltyTarget > from ? "+" + ShownNumber(RoundToInt(gain)) : "");
  HeartFill->SetAmount((from + gain) / max);
}

void LoyaltyView::Celebrate() {
  _audioInterface->PlayOneShot("event:/SFX/Rewards/ReceiveNewYarn");
  LoyaltyFullSystem->Play();
  LoyaltyFullImage->SetEnabled(true);
  _openForTime += LongerWhenFull;
}

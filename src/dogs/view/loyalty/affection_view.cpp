/*
 * Moves a shown affection value towards AffectionTarget frame by frame and spreads it over bars
 * that follow one another. While the view is open, OnUpdate turns the emote background and lets
 * MoveBars take a step. MoveBars passes the new value to CalcAndUpdateBarDelta, which redraws one
 * bar and starts Pump when that bar has just become full or empty. As long as Pump runs, the bars
 * stand still.
 */
#include "dogs/view/loyalty/affection_view.h"

#include <algorithm>

#include "content/texts/shown_number.h"
#include "engine/core/run/clock.h"

void AffectionView::Initialise(Container& container) {
  ScaleInOutView::Initialise(container);
  _state = _defaultState;
  _holdOpen = _defaultState == State::Open;
  OnOpening.Add(*this, [this] { AffectionRoot->SetActive(true); });
}

void AffectionView::SetTitle(std::string_view title) {
  if (Title) Title->SetText(title);
}

void AffectionView::SetAffection(float value) {
  AffectionTarget = _currentAffection = value;
  for (int32_t bar = BarCount() - 1; bar >= 0; --bar) CalcAndUpdateBarDelta(bar, value, false);
}

// Thirds of the range 0 to 1: 0.4 gives 1.2 and so segment 1, while 1 gives 3 and is held at 2.
int32_t AffectionView::AffToSegment(float aff) { return std::clamp(ToInt(aff * 3), 0, 2); }

void AffectionView::OnUpdate() {
  if (_state != State::Open) return;
  ScaleInOutView::OnUpdate();
  _emoteBg->SetLocalRotation(_emoteBg->LocalRotation() + _emoteRotateSpd);
  if (!_pump.IsRunning()) MoveBars();
}

// It slows down as it nears its target; only on the way up has it a least speed.
void AffectionView::MoveBars() {
  const float left = AffectionTarget - _currentAffection;
  const bool isRising = left > 0;
  float step = left * Clock::Delta() * BAR_SPEED;
  // With 0.01 left and a frame of 0.02 s the proportional step is only 0.0004, so the least speed
  // raises it to 0.002. The inner min keeps that least speed from overshooting the target.
  if (isRising) step = std::max(step, std::min(left, Clock::Delta() * MIN_BAR_SPEED));

  // Rising starts at the lowest bar and falling at the highest. Bars that are already full or
  // empty report no change and are passed over, so the loop ends at the bar that really moves.
  for (int32_t i = 0; i < BarCount(); ++i)
    if (CalcAndUpdateBarDelta(isRising ? i : BarCount() - 1 - i, _currentAffection + step, true) != 0) break;
  // Only now, because the bars measure their change against the old value.
  _currentAffection += step;
}

float AffectionView::CalcAndUpdateBarDelta(int32_t bar, float newAffection, bool animate) {
  // With the default starts and sizes, 1.2 fills bar 0, fills bar 1 to 0.4 and leaves bar 2 empty;
  // bar 1 then reads x1.4.
  const auto shareOf = [&](float value) { return std::clamp((value - _barStarts[bar]) / _barSizes[bar], 0.f, 1.f); };
  const float share = shareOf(newAffection), change = share - shareOf(_currentAffection);

  _afBarFill[bar]->SetAnchors({0, 0}, {share, 1});
  _emoteRotateSpd = static_cast<float>(bar) * 0.1f;
  if (change != 0 && animate && (share == 0 || share == 1)) _pump = Start(Pump());

  _afBarFill[bar]->Owner().SetActive(share != 0);
  _emoteFaces[bar]->SetActive(share != 0);
  if (bar == 0) _barInfo->SetText("");
  if (bar == 1 || bar == 2) _barInfo->SetText("x" + ShownNumber(share + static_cast<float>(bar), "#0.0"));
  return change;
}

Task AffectionView::Pump() {
  PumpAnimation->Play("AffectionBar@Pump");
  co_await Seconds(0.3);
}

/*
 * Shows the place of a carousel as a row of dots, with a single active dot standing in for the
 * plain dot of the current page. SetCount makes or destroys plain dots to match the pages and has
 * to come first, as it also creates the active dot. SetIndex then places and fades them all.
 */
#include "ui/carousel/dot_display.h"

#include <cmath>

#include "utility/curves/value_interpolator.h"

void DotDisplay::SetCount(int32_t count) {
  if (!_activeDot) _activeDot = ActiveDot.Copy(*DotParent).Get<Image>();
  while (Count() < count) _innactiveDots.push_back(InactiveDot.Copy(*DotParent).Get<Image>());
  // Without the bound at 0, a negative count would go on popping an empty vector.
  for (; Count() > std::max(count, 0); _innactiveDots.pop_back()) _innactiveDots.back()->Owner().Destroy();
  _activeDot->Owner().SetActive(Count() > 0);
  SetIndex(_index);
}

void DotDisplay::SetIndex(float index) {
  _index = index;
  UpdatePositions();
  UpdateAlphas();
}

int32_t DotDisplay::WholeIndex() const { return Count() > 0 ? (RoundToInt(_index) + Count()) % Count() : 0; }

void DotDisplay::UpdatePositions() {
  // Centres the row on its parent: 4 dots with a spacing of 20 stand at -30, -10, 10 and 30.
  const float middle = static_cast<float>(Count() - 1) / 2;
  for (int32_t page = 0; page < Count(); ++page) {
    _innactiveDots[page]->Owner().SetActive(page != WholeIndex());
    DotAt(page).Owner().SetLocalPosition(Vector3{DotSpacing * (static_cast<float>(page) - middle), 0, 0});
  }
}

void DotDisplay::UpdateAlphas() {
  // At place 1.25 with an InactiveAlpha of 0.4, dot 1 gets 0.85 and dot 2 gets 0.55.
  for (int32_t page = 0; page < Count(); ++page) DotAt(page).SetAlpha(Lerp(1, InactiveAlpha, DistanceTo(page)));
}

void DotDisplay::UpdateScales() {
  for (int32_t page = 0; page < Count(); ++page)
    DotAt(page).Owner().SetLocalScale(1 + ActiveScalingAdd * (1 - DistanceTo(page)));
}

float DotDisplay::DistanceTo(int32_t page) const {
  return std::min(1.f, std::abs(LoopValue(_index - static_cast<float>(page))));
}

float DotDisplay::LoopValue(float value) const {
  return ValueInterpolator::WrappedDifference(value, static_cast<float>(Count()));
}

float DotDisplay::LoopValuePositive(float value) const {
  const auto count = static_cast<float>(Count());
  return std::fmod(count + value, count);
}

/*
 * Remembers one bubble per dog and tests whether a HUD block overlaps a visible one.
 */
#include "economy/view/currencies/dog_bubbles.h"

#include <algorithm>
#include <ranges>

void DogBubbles::Note(std::string_view dogID, const RectTransform& bubble) {
  // The map's std::less<> lets find take the view as it is, so a string is made just for a new
  // dog.
  if (const auto known = _bubbles.find(dogID); known != _bubbles.end())
    known->second = &bubble;
  else
    _bubbles.emplace(dogID, &bubble);
}

bool DogBubbles::IsAnyUnder(const RectTransform& block) const {
  if (_bubbles.empty()) return false;
  const Rect area = block.WorldBounds();
  return std::ranges::any_of(_bubbles | std::views::values, [&](const Handle<const RectTransform>& bubble) {
    if (!bubble || !bubble->Owner().IsActive()) return false;
    const Rect bounds = bubble->WorldBounds();
    return bounds.width > 0 && bounds.Overlaps(area);
  });
}

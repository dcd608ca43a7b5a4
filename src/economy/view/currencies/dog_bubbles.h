#pragma once
#include <map>
#include <string>
#include <string_view>

#include "engine/scene/layout/rect_transform.h"

// The dogs' bubbles, for a block of the HUD that makes way for them. One that is hidden or gone lies under nothing.
class DogBubbles {
 public:
  static constexpr float FadedAlpha = 0.3f;

  void Note(std::string_view dogID, const RectTransform& bubble);
  bool IsAnyUnder(const RectTransform& block) const;

 private:
  std::map<std::string, Handle<const RectTransform>, std::less<>> _bubbles;
};

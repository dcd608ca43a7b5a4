#pragma once
#include <cmath>
#include <vector>

#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/objects/component.h"

// A mark on an object that others look for while it is shown: `class HudCover : public ShownMark<HudCover>`.
template <class Mark>
class ShownMark : public Component {
 public:
  // How far an area of the world must move sideways to be beside all that are shown: towards the middle.
  static float WayClear(const Rect& area, float middle) {
    float longest = 0;
    for (const Handle<Mark>& mark : _shown) {
      if (!mark) continue;
      const Rect marked = mark->Owner().GetRect()->WorldBounds();
      if (!marked.Overlaps(area)) continue;
      const float way = marked.Center().x > middle ? marked.x - area.MaxX() : marked.MaxX() - area.x;
      if (std::abs(way) > std::abs(longest)) longest = way;
    }
    return longest;
  }

  void OnEnable() override { _shown.emplace_back(static_cast<Mark*>(this)); }
  void OnDisable() override {
    std::erase_if(_shown, [this](const Handle<Mark>& mark) { return !mark || mark.Get() == this; });
  }

 protected:
  static inline std::vector<Handle<Mark>> _shown;
};

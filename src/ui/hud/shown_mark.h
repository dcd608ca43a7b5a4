#pragma once
#include <vector>

#include "engine/scene/objects/component.h"

// A mark on an object that others look for while it is shown: `class HudCover : public ShownMark<HudCover>`.
template <class Mark>
class ShownMark : public Component {
 public:
  void OnEnable() override { _shown.emplace_back(static_cast<Mark*>(this)); }
  void OnDisable() override {
    std::erase_if(_shown, [this](const Handle<Mark>& mark) { return !mark || mark.Get() == this; });
  }

 protected:
  static inline std::vector<Handle<Mark>> _shown;
};

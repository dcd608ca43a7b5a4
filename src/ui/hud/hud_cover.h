#pragma once
#include <vector>

#include "engine/core/data/described.h"
#include "engine/scene/objects/component.h"

// Marks a button at the screen's side, so that signs of the world which wait at the edge don't hide under it.
//
//   sign.x += HudCover::WayClear(sign, seen.Center().x);
class HudCover : public Component {
 public:
  // How far an area of the world must move sideways, towards the middle, to be beside all that are shown.
  static float WayClear(const Rect& area, float middle);

  void OnEnable() override;
  void OnDisable() override;

 private:
  static inline std::vector<Handle<HudCover>> _shown;
  DESCRIBE()
};

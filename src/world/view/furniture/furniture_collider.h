#pragma once
#include <utility>
#include <vector>

#include "engine/scene/drawing/sprite_view.h"
#include "engine/scene/touch/touch_box.h"

// Lets a piece of furniture be touched where its layers are solid, so that the empty corners around a sofa leave the
// donation box behind it in reach. Its object is one of the layers.
class FurnitureCollider : public TouchBox {
 public:
  bool IsTouchedAt(Vector2 world) const override;

 private:
  // For each band of a picture, from the top, its first and last solid part of the width.
  using Outline = std::vector<std::pair<float, float>>;
  static const Outline& OutlineOf(const Sprite& sprite);

  Handle<Object> _shadow;  // the one layer that can't be touched
  DESCRIBE_MORE(TouchBox, _shadow)
};

#pragma once
#include "engine/scene/objects/component.h"

// Says which cell of the grid its object shows.
class DecorateGridCell : public Component {
 public:
  explicit DecorateGridCell(Vector2Int position) : _position(position) {}

  const Vector2Int _position;
};

#pragma once
#include "engine/scene/files/references.h"

// Keeps its object between two others, wherever they are. A clip says how far along, for x and y apart:
//
//   <at path="Coin" PointToPointAnimationHelper._xyTime="0 0 0, 0.7 1 1"/>
// Nothing in the game uses it yet.
class PointToPointAnimationHelper : public Component {
 public:
  void OnLateUpdate() override {
    const Vector2 start = _startPoint->Position(), way = Vector2(_endPoint->Position()) - start;
    Owner().SetPosition(Vector3{start.x + _xyTime.x * way.x, start.y + _xyTime.y * way.y, 0});
  }

 private:
  Handle<Object> _startPoint, _endPoint;
  Vector2 _xyTime;
  DESCRIBE(_startPoint, _endPoint, _xyTime)
};

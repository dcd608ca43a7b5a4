#pragma once
#include "engine/scene/objects/component.h"

// For the picture of a ScreenEdgeMarker above it, which may then stand over what it belongs to: near an edge of the
// screen it moves in as far as it takes to be seen whole, beside the HUD's buttons.
//
//   <object name="Sign"><KeptInSight Area="-70 300 140 140"/> ... </object>
class KeptInSight : public Component {
 public:
  Rect Area;  // in its own space

  void Initialise(Container& container) override;

 private:
  void MoveIn();
  DESCRIBE(Area)
};

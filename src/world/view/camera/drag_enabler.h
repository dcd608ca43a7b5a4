#pragma once
#include "engine/scene/touch/touch.h"

class CameraDragger;

// For a thing in the world that can be tapped: a drag that begins on it pans the camera, unless the thing's own
// dragging is on. A finger that only slips, by a twentieth of the screen's width at most, still taps.
//
//   <object name="Sofa"><TouchBox Area="0 0 480 340"/><DragEnabler/></object>
class DragEnabler : public Component, public IDragHandler {
 public:
  void EnableDragging(bool isEnabled) { _enableDragging = isEnabled; }

  void Initialise(Container& container) override;
  void OnBeginDrag(Touch& touch) override;
  void OnDrag(Touch& touch) override;

 private:
  Handle<CameraDragger> _cameraDragger;  // none where the camera stands still
  bool _enableDragging = false;
};

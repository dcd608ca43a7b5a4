/*
 * Hands a thing's drags to the zone's CameraDragger, which checks for itself whether it may move.
 */
#include "world/view/camera/drag_enabler.h"

#include "engine/scene/drawing/display.h"
#include "world/view/camera/camera_dragger.h"

void DragEnabler::Initialise(Container& container) {
  // With another kind of camera the cast gives null and drags pan nothing.
  _cameraDragger = dynamic_cast<CameraDragger*>(&container.Get<ICameraDragger>());
}

void DragEnabler::OnBeginDrag(Touch& touch) {
  if (_cameraDragger && !_enableDragging) _cameraDragger->OnBeginDrag(touch);
}

void DragEnabler::OnDrag(Touch& touch) {
  const float dragThreshold = static_cast<float>(Display::Size().x) / 20;
  // Nothing here gives the tap back if the finger returns.
  if (Distance(touch.Pressed, touch.Screen) > dragThreshold) touch.GivesClick = false;
  if (_cameraDragger && !_enableDragging) _cameraDragger->OnDrag(touch);
}

/*
 * Creates the overlay or destroys it at a toggle, and leaves placing a new one to the next late
 * update.
 */
#include "debug/controller/menu/debug_graphy_controller.h"

#include "engine/scene/objects/scene.h"

void DebugGraphyController::SetupViews() { _graphyObject = Scenes::Lasting().GetInRoots<IGraphyManager>(); }

void DebugGraphyController::ToggleGraphy() {
  // Read before the handle changes. A second toggle before the late update clears it again, so no
  // move is left pending for a destroyed overlay.
  _shouldReposition = !_graphyObject;
  if (_graphyObject)
    std::exchange(_graphyObject, nullptr)->DestroySelf();
  else
    _graphyObject = _graphyFactory();
}

void DebugGraphyController::LateUpdateController() {
  if (!std::exchange(_shouldReposition, false)) return;
  Log::Plain("Repositioning the frame-rate overlay");
  _graphyObject->MoveToBottomRight();
}

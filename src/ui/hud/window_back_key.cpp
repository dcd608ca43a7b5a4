/*
 * Registers the component with the container's BackButtonManager, if there is one, and reports the
 * order found in its owner's surroundings.
 */
#include "ui/hud/window_back_key.h"

#include "engine/scene/objects/surroundings.h"
#include "ui/hud/back_button_manager.h"

void WindowBackKey::Initialise(Container& container) {
  if (const auto manager = container.Find<BackButtonManager>()) manager->RegisterBackButtonHandler(*this);
}

int32_t WindowBackKey::CanvasOrder() const { return Surroundings::Of(Owner()).Order.Order; }

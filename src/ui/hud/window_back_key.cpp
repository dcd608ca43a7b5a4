#include "ui/hud/window_back_key.h"

#include "engine/scene/drawing/canvas.h"
#include "ui/hud/back_button_manager.h"

void WindowBackKey::Initialise(Container& container) {
  if (const auto manager = container.Find<BackButtonManager>()) manager->RegisterBackButtonHandler(*this);
}

int32_t WindowBackKey::CanvasOrder() const {
  const Handle<Canvas> canvas = Canvas::Of(Owner());
  return canvas ? canvas->Order : 0;
}

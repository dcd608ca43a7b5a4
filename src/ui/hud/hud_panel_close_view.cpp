/*
 * Plays the slide and calls back half a second later, or at once if there is nothing to slide.
 */
#include "ui/hud/hud_panel_close_view.h"

#include "ui/popups/blocker_layer.h"

void HUDPanelCloseView::CloseAction(Callback<> callback) {
  if (!IsAlive() || !_animation || _isOut) return callback();
  BlockerLayer::Cover(_animation->Owner());
  _animation->Play("MoveOut@HUDpanel");
  Start(CallLater(std::move(callback)));
}

Task HUDPanelCloseView::CallLater(Callback<> callback) {
  co_await Seconds(0.5);
  _isOut = true;
  callback();
}

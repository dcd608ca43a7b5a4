#pragma once
#include "engine/motion/clip_player.h"
#include "ui/i_hud_panel_close_view.h"

// A window that stands beside the HUD's bar and is closed by the HUD's button. Its controller unloads it when it has
// slid out:
//
//   <ShopView _animation="Stage"/><hudPanelStage name="Stage">...</hudPanelStage>
//   _view->CloseAction([&loader = _sceneLoader, view = _view] { loader.UnloadUIAsync(UIScene::ShopUI, view); });
class HUDPanelCloseView : public Component, public virtual IHUDPanelCloseView {
 public:
  void CloseAction(Callback<> callback) override;

 protected:
  Handle<ClipPlayer> _animation;
  DESCRIBE(_animation)

 private:
  Task CallLater(Callback<> callback);
};

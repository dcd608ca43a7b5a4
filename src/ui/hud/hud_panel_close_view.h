#pragma once
#include "engine/motion/clip_player.h"
#include "ui/i_hud_panel_close_view.h"

// A window that stands beside the HUD's bar and is closed by the HUD's button. The scene loader lets it slide out
// when it is unloaded, so who opens it again meanwhile gets a new one:
//
//   <ShopView _animation="Stage"/><hudPanelStage name="Stage">...</hudPanelStage>
//   _sceneLoader.UnloadUIAsync(UIScene::ShopUI, _view);
class HUDPanelCloseView : public Component, public virtual IHUDPanelCloseView {
 public:
  void CloseAction(Callback<> callback) override;

 protected:
  Handle<ClipPlayer> _animation;
  bool _isOut = false;  // then nothing is left to slide
  DESCRIBE(_animation)

 private:
  Task CallLater(Callback<> callback);
};

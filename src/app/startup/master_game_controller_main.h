#pragma once
#include "app/startup/master_game_controller.h"

// The sanctuary. Its services wake up in an order that others rely on; then the world loads part by part,
// behind the closed circle.
class MasterGameController_Main : public MasterGameController {
 public:
  using MasterGameController::MasterGameController;

  bool GameStartupComplete = false;  // dogs have no stories to tell before

 protected:
  void SetupController() override;
  void SetupViews() override;
  void CleanupViews() override;
  std::string_view SceneID() const override { return "GameScene"; }

 private:
  void SetupServices();
  void LoadWorld();
  void ShowSanctuary();
  void RunFinalStartupTasks();
};

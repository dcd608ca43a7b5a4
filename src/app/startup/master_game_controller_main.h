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
  // Sets up a part of the scene, and goes on once it has loaded.
  template <class Part>
  void Load(void (MasterGameController_Main::*next)()) {
    Part& part = _container.Get<Part>();
    part.OnLoadingComplete.Add(*this, [this, next, isLoaded = false]() mutable {
      if (!std::exchange(isLoaded, true)) (this->*next)();
    });
    InitialiseChildController(part);
  }

  void SetupServices();
  void LoadZone();
  void ShowSanctuary();
  void RunFinalStartupTasks();
};

#pragma once
#include "app/roof/master_game_controller.h"

// The sanctuary. Its services wake up in an order that others rely on; then the world loads part by part,
// behind the closed circle.
class MasterGameController_Main : public MasterGameController {
 public:
  using MasterGameController::MasterGameController;

  void Initialise(Container& container);

  bool GameStartupComplete = false;  // dogs have no stories to tell before

 protected:
  void SetupController() override;
  void SetupViews() override;
  void CleanupController() override;
  void CleanupViews() override;
  std::string_view SceneID() const override { return "GameScene"; }

 private:
  // Sets up a part of the scene and then what stands beside it; goes on once the part has loaded, which may
  // be at once.
  template <class Part, class... Others>
  void Load(void (MasterGameController_Main::*next)()) {
    const auto awaited = std::make_shared<int32_t>(2);
    const auto goOn = [this, next, awaited] {
      if (--*awaited == 0) (this->*next)();
    };
    Part& part = _container.Get<Part>();
    part.OnLoadingComplete.Add(*this, goOn);
    InitialiseChildController(part);
    (InitialiseChildController(_container.Get<Others>()), ...);
    goOn();
  }

  void SetupServices();
  void SetupItemServices();
  void LoadZone();
  void LoadNavigation();
  void LoadDogs();
  void ShowSanctuary();
  void RunFinalStartupTasks();
  void WelcomePlayer();
};

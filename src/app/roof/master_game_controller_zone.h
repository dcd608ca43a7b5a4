#pragma once

#include "app/roof/master_game_controller.h"

// The master of a scene with a zone and its dogs, which load part by part behind the closed circle.
class MasterGameController_Zone : public MasterGameController {
 public:
  using MasterGameController::MasterGameController;

 protected:
  void SetupController() override;
  void CleanupController() override;
  void CleanupViews() override;
  std::string_view SceneID() const override { return "GameScene"; }

  // Sets up a part of the scene and then what stands beside it; goes on once the part has loaded, which may
  // be at once.
  template <class Part, class... Others>
  void Load(void (MasterGameController_Zone::*next)()) {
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

  virtual void SetupServices() = 0;  // the game is loaded
  void LoadZone();                   // then its grid, then its dogs
  virtual void ShowZone() = 0;       // all of them are there
  void StartZone();                  // the player plays

 private:
  void LoadNavigation();
  void LoadDogs();
  void HandleDogsLoaded();
};

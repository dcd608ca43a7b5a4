#pragma once
#include "app/roof/master_game_controller.h"

// The developers' way to one story: it loads the game, and saves nothing by itself.
class MasterGameController_YarnTestScene : public MasterGameController {
 public:
  using MasterGameController::MasterGameController;

  void Initialise(Container& container);

 protected:
  void SetupController() override;
  std::string_view SceneID() const override { return "YarnTestScene"; }

 private:
  void UncoverLogin();
  void OpenTestScene();
};

#pragma once
#include "app/roof/master_game_controller.h"

// The title: shows how the game starts, and opens the sanctuary once it may be entered.
class MasterGameController_Splash : public MasterGameController {
 public:
  using MasterGameController::MasterGameController;

  void Initialise(Container& container);

 protected:
  void SetupController() override;
  void SetupViews() override;
  std::string_view SceneID() const override { return "Splash"; }

 private:
  Task Hurry();
  void OpenSanctuary();
};

#pragma once
#include "app/roof/master_game_controller.h"

// The stage of the stories. It wakes only what a story's rewards, unlocks and quests need.
class MasterGameController_DogInteraction : public MasterGameController {
 public:
  using MasterGameController::MasterGameController;

  void Initialise(Container& container);

 protected:
  void SetupController() override;
  std::string_view SceneID() const override { return "YarnScene"; }

 private:
  void SetupServices();
  void OpenStage();
};

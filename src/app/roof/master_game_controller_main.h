#pragma once
#include "app/roof/master_game_controller_zone.h"

// The sanctuary. Its services wake up in an order that others rely on; then the world loads part by part,
// behind the closed circle.
class MasterGameController_Main : public MasterGameController_Zone {
 public:
  using MasterGameController_Zone::MasterGameController_Zone;

  void Initialise(Container& container);

 protected:
  void SetupViews() override;
  void CleanupController() override;
  void SetupServices() override;
  void ShowZone() override;

 private:
  void SetupItemServices();
  void RunFinalStartupTasks();
  void WelcomePlayer();
  void TellOfWin(bool isNewLevel) const;
};

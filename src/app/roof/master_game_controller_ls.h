#pragma once
#include "app/roof/master_game_controller_zone.h"

// The studio of a live stream, the tutorial's too. It needs fewer services than the sanctuary, and begins only when
// the circle is wide open.
class MasterGameController_LS : public MasterGameController_Zone {
 public:
  using MasterGameController_Zone::MasterGameController_Zone;

  void Initialise(Container& container);

 protected:
  void SetupViews() override;
  void SetupServices() override;
  void ShowZone() override;

 private:
  void SetupItemServices();
  void RunFinalStartupTasks();
};

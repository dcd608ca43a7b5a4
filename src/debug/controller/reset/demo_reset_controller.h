#pragma once
#include "app/controllers/controller_base.h"
#include "engine/core/run/callback.h"

// Lets a demonstration build begin anew for the next guest: by the HUD's button, and when the first tutorial ends.
//
//   _demoResetController.ShowResetConfirmation(true, {*this, [this] { GoOn(); }});
class DemoResetController : public ControllerBase {
 public:
  explicit DemoResetController(Container& container) : _container(container) {}

  bool IsDemoResetEnabled() const;
  // The action runs once unless the player says yes; in other builds at once. A later question takes its place.
  void ShowResetConfirmation(bool isEndOfTutorial, Callback<> onCancelledAction = {});

 protected:
  void SetupController() override;

 private:
  void ResetGame();

  Container& _container;
  Callback<> _onCancelledAction;
};

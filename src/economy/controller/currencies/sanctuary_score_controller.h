#pragma once
#include "app/controllers/controller_base.h"
#include "economy/view/interfaces/i_score_view.h"

class LiveStreamLevelManager;
class LiveStreamPowerLevelManager;
class InputController;

// Tells the sanctuary's block of its power once a second, and opens the live stream when it is tapped.
class SanctuaryScoreController : public ControllerBase {
 public:
  void Initialise(Container& container);

  void RegisterView(Handle<ISanctuaryScoreView> view);
  void Tick();

 private:
  float TotalPowerLevel() const;

  Maybe<LiveStreamPowerLevelManager> _powerLevelManager;
  Maybe<LiveStreamLevelManager> _levelManager;
  Maybe<InputController> _inputController;
  Handle<ISanctuaryScoreView> _view;
  float _timer = 0;
};

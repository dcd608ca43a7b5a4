#pragma once
#include "app/controllers/controller_base.h"

class BackButtonManager;
class GuidanceController;
class InputController;
class IPopupController;

// The phone's back key: it acts on what is in front, and with nothing open asks whether to leave the game. Where there
// is no HUD, as in the live stream, nothing more happens then.
class BackButtonController : public ControllerBase {
 public:
  explicit BackButtonController(Container& container);
  void UpdateController() override;

 private:
  void ShowExitGameDialog();

  Container& _container;
  Maybe<InputController> _inputController;
  GuidanceController& _guidanceController;
  IPopupController& _popupController;
  BackButtonManager& _backButtonManager;
  bool _isAsking = false;  // whether to leave; also while the question waits for its turn
};

/*
 * Answers the back key on Android by offering each press to one taker after another until one
 * reports that it acted. Open windows, guidance and popups come first. If none of them takes it,
 * the main interface is sent to EXIT, or, when it is there already, the player is asked about
 * quitting.
 */
#include "ui/hud/back_button_controller.h"

#include "app/i_program.h"
#include "engine/outside/device.h"
#include "engine/scene/touch/touch.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/hud/back_button_manager.h"
#include "ui/hud/input_controller.h"
#include "ui/i_popup_controller.h"

BackButtonController::BackButtonController(Container& container)
    : _container(container),
      _inputController(container.Find<InputController>()),
      _guidanceController(container.Get<GuidanceController>()),
      _popupController(container.Get<IPopupController>()),
      _backButtonManager(container.Get<BackButtonManager>()) {}

void BackButtonController::UpdateController() {
  if (!Device::Current().IsAndroid() || !Touches::WentDown("Escape")) return;
  constexpr int32_t Guides = 630;  // they lie no higher; a question or an error may lie over them
  // The || stops at the first taker, so one press closes one thing.
  if (_backButtonManager.TriggerBackbutton(Guides) || _guidanceController.HideIfVisible()) return;
  if (_backButtonManager.TriggerBackbutton() || _popupController.CloseIfActive()) return;
  // This controller is looked up with Find and may be absent, unlike the others.
  if (!_inputController) return;
  if (_inputController->CurrentUI == ButtonIDs::EXIT)
    ShowExitGameDialog();
  else
    _inputController->TriggerButton(ButtonIDs::EXIT);
}

void BackButtonController::ShowExitGameDialog() {
  // Sets the flag and reads its old value in one step, so no second dialog opens over the first;
  // closing it clears the flag.
  if (std::exchange(_isAsking, true)) return;
  _popupController.ShowDialog({.Title = "EXIT_MODAL_TITLE",
                               .Message = "EXIT_MODAL_BODY",
                               .Buttons = {{"EXIT_CONFIRM", {*this, [this] { _container.Get<IProgram>().Quit(); }}}},
                               .OnCloseTap = {*this, [this] { _isAsking = false; }}});
}

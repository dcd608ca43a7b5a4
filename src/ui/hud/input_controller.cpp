#include "ui/hud/input_controller.h"

#include "app/audio/audio_controller.h"
#include "engine/core/errors.h"
#include "ui/hud/button_manager.h"

InputController::InputController(Container& container)
    : _audioController(container.Get<AudioController>()), _buttonManager(container.Get<ButtonManager>()) {}

bool InputController::IsButtonAllowed(ButtonIDs buttonID) const {
  const auto contains = [&](ButtonIDs mask) { return (buttonID & mask) == buttonID; };
  return contains(AlwaysAllowedButtons) || contains(_buttonManager.ActiveButtons());
}

void InputController::TriggerButton(ButtonIDs buttonID, const ContextualOpenParams& openParams) {
  if (buttonID == ButtonIDs::EXIT) {
    CloseAllMenus();
  } else {
    if (!IsButtonAllowed(buttonID)) return;
    const auto menu = _inputMap.find(buttonID);
    if (menu == _inputMap.end()) throw OutOfRangeError("buttonID");
    menu->second->Open(openParams);
    CurrentUI = buttonID;
    OnMenuOpened(buttonID);
  }
  _audioController.PlayAudioForButton(buttonID);
}

void InputController::TriggerButtonIfClosed(ButtonIDs buttonID) {
  if (CurrentUI != buttonID) TriggerButton(buttonID);
}

void InputController::CloseAllMenus() {
  for (const auto& [id, menu] : _inputMap)
    if (menu) menu->Close();
  CurrentUI = ButtonIDs::EXIT;
}

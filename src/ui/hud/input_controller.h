#pragma once
#include <map>

#include "app/controllers/controller_base.h"
#include "ui/hud/button_ids.h"
#include "ui/hud/i_input_triggerable.h"

class AudioController;
class ButtonManager;

// Opens the window of a HUD button, for the button itself and for whoever wants to lead the player there,
// and knows which one is open:
//
//   _inputController.TriggerButton(ButtonIDs::SHOP, {.SubMenu = "HC"});
class InputController : public ControllerBase {
 public:
  explicit InputController(Container& container);

  static constexpr ButtonIDs AlwaysAllowedButtons =
      ButtonIDs::DEBUG | ButtonIDs::SETTINGS | ButtonIDs::ABOUT | ButtonIDs::SHELF;

  ButtonIDs CurrentUI = ButtonIDs::EXIT;  // the window that is open; EXIT when there is none

  Event<> OnLoadingComplete;
  Event<ButtonIDs> OnMenuOpened;

  void TriggerButton(ButtonIDs buttonID, const ContextualOpenParams& openParams = {});  // nothing while it is locked
  void TriggerButtonIfClosed(ButtonIDs buttonID);
  void RegisterMenu(ButtonIDs buttonID, IInputTriggerable& menu) { _inputMap[buttonID] = &menu; }
  void CloseAllMenus();

 protected:
  void SetupViews() override { OnLoadingComplete(); }

 private:
  bool IsButtonAllowed(ButtonIDs buttonID) const;

  AudioController& _audioController;
  const ButtonManager& _buttonManager;
  std::map<ButtonIDs, Handle<IInputTriggerable>> _inputMap;
};

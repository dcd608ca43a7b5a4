#pragma once
#include "engine/core/container.h"
#include "engine/core/event.h"
#include "ui/hud/button_ids.h"

class GameServerData;

// Which buttons of the HUD the player has been given. The saved game knows them.
class ButtonManager : public Tracked {
 public:
  explicit ButtonManager(Container& container);

  Event<ButtonIDs> OnActiveButtonsChanged;  // all that are active now

  ButtonIDs ActiveButtons() const;
  bool IsButtonActive(ButtonIDs button) const { return (ActiveButtons() & button) == button; }
  void UnlockButton(ButtonIDs buttonID, bool isUnlocked);

 private:
  GameServerData& _gameServerData;
};

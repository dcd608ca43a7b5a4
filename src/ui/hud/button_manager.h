#pragma once
#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "ui/hud/button_ids.h"

class GameServerData;
class UnlockManager;

// Which buttons of the HUD the player has been given. The saved game knows them. An unlock that is called like a
// button gives it silently: the HUD shows it with the next change.
class ButtonManager : public Tracked {
 public:
  explicit ButtonManager(Container& container);

  Event<ButtonIDs> OnActiveButtonsChanged;  // all that are active now

  ButtonIDs ActiveButtons() const;
  bool IsButtonActive(ButtonIDs button) const;  // given, or unlocked under its name
  void UnlockButton(ButtonIDs buttonID, bool isUnlocked);

 private:
  void HandleSetupComplete();
  void HandleUnlock(const std::string& id);

  GameServerData& _gameServerData;
  const UnlockManager& _unlockManager;
};

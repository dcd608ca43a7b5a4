#include "ui/hud/button_manager.h"

#include "app/state/game_server_data.h"

ButtonManager::ButtonManager(Container& container) : _gameServerData(container.Get<GameServerData>()) {}

ButtonIDs ButtonManager::ActiveButtons() const { return _gameServerData.GameplayData.ActiveButtons; }

void ButtonManager::UnlockButton(ButtonIDs buttonID, bool isUnlocked) {
  ButtonIDs& active = _gameServerData.GameplayData.ActiveButtons;
  active = isUnlocked ? active | buttonID : active & ~buttonID;
  _gameServerData.SaveState(false);
  OnActiveButtonsChanged(active);
}

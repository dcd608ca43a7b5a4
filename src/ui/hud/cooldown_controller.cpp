/*
 * Spreads the HUD's timed checks out, so that one turn of the timer costs one check.
 */
#include "ui/hud/cooldown_controller.h"

#include "app/state/game_server_data.h"
#include "engine/core/run/every.h"
#include "ui/hud/input_controller.h"

CooldownController::CooldownController(Container& container)
    : _gameServerData(container.Get<GameServerData>()), _inputController(container.Get<InputController>()) {}

void CooldownController::UpdateController() {
  if (!Every(0.5f, _updateTimer)) return;
  const auto item = static_cast<Item>(_updateItem);
  // Count is 5, so the counter runs from 0 to 4 and an item comes round about every 2.5 seconds.
  _updateItem = (_updateItem + 1) % static_cast<int32_t>(Item::Count);
  Check(item);
}

void CooldownController::Check(Item item) {
  // While the computer is the current window, its alert is left as it is.
  if (item == Item::Computer && _inputController.CurrentUI != ButtonIDs::COMPUTER)
    _inputController.CheckComputerAlert();
  if (item == Item::Kitchen) _inputController.CheckKitchenAlert();
  if (item == Item::Workshop) _inputController.CheckWorkshopAlert();
  if (item == Item::Furniture && _gameServerData.Inventory.NewFurnitureAdded) _inputController.FurnitureAdded();
}

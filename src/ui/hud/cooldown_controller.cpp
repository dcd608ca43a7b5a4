#include "ui/hud/cooldown_controller.h"

#include "app/state/game_server_data.h"
#include "engine/core/run/clock.h"
#include "ui/hud/input_controller.h"

void CooldownController::Initialise(Container& container) {
  _gameServerData = container.Find<GameServerData>();
  _inputController = container.Find<InputController>();
}

void CooldownController::UpdateController() {
  _updateTimer += Clock::Delta();
  if (_updateTimer <= 0.5f) return;
  _updateTimer = 0;
  const auto item = static_cast<Item>(_updateItem);
  _updateItem = (_updateItem + 1) % static_cast<int32_t>(Item::Count);
  Check(item);
}

void CooldownController::Check(Item item) {
  InputController& hud = *_inputController;
  if (item == Item::Computer && hud.CurrentUI != ButtonIDs::COMPUTER) hud.CheckComputerAlert();
  if (item == Item::Kitchen) hud.CheckKitchenAlert();
  if (item == Item::Workshop) hud.CheckWorkshopAlert();
  if (item == Item::Furniture && _gameServerData->Inventory.NewFurnitureAdded) hud.FurnitureAdded();
}

#include "economy/controller/inventory/inventory_controller.h"

#include <algorithm>
#include <array>

#include "app/state/game_server_data.h"
#include "dogs/model/dog_item_manager.h"

InventoryController::InventoryController(Container& container)
    : _gameServerData(container.Get<GameServerData>()), _dogItemManager(container.Get<DogItemManager>()) {}

void InventoryController::RegisterView(Handle<IInventoryView> view) {
  _inventoryView = std::move(view);
  _inventoryView->OnSortRequested.Add<&InventoryController::DisplayInventory>(*this);
  DisplayInventory(0);
}

void InventoryController::DisplayInventory(int32_t sortNumber) {
  static constexpr std::array Types{DogItemTypes::Toy, DogItemTypes::Food, DogItemTypes::Ingredient,
                                    DogItemTypes::Material};
  _inventoryView->ResetView();
  const int32_t request = ++_lastRequest;
  if (sortNumber == 0)
    for (const InventoryItem& stack : _gameServerData.Inventory.Items()) _inventoryView->DisplayInventoryItem(stack);
  if (sortNumber < 1 || sortNumber > std::ssize(Types)) return;

  const auto show = [this, request](const DogItemManager::Items& rows) {
    if (request != _lastRequest || !_inventoryView) return;
    for (const InventoryItem& stack : _gameServerData.Inventory.Items())
      if (std::ranges::any_of(rows, [&](const DogItem* row) { return row->ID == stack.ID; }))
        _inventoryView->DisplayInventoryItem(stack);
  };
  _dogItemManager.GetItemsOfTypeAsync(Types[sortNumber - 1], {*this, show});
}

void InventoryController::CleanupViews() {
  if (_inventoryView) _inventoryView->DestroySelf();
}

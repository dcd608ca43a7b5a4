#pragma once
#include <functional>
#include <memory>

#include "app/controllers/controller_base.h"
#include "economy/view/interfaces/i_inventory_view.h"

class DogItemManager;
class GameServerData;

// Lists the stacks that the player owns, all or those of one type.
class InventoryController : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<InventoryController>()>;

  explicit InventoryController(Container& container);

  void RegisterView(Handle<IInventoryView> view);
  void DisplayInventory(int32_t sortNumber);

 protected:
  void CleanupViews() override;

 private:
  GameServerData& _gameServerData;
  DogItemManager& _dogItemManager;
  Handle<IInventoryView> _inventoryView;
  int32_t _lastRequest = 0;  // rows that arrive for an earlier choice are dropped
};

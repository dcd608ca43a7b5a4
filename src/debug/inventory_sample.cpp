/*
 * Fills the inventory with sample items and then opens a controller on the view beside it, all
 * after the item assets are loaded.
 */
#include "debug/inventory_sample.h"

#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "economy/controller/inventory/inventory_controller.h"
#include "engine/scene/objects/object.h"

void InventorySample::OnStart() {
  GetContainer().Get<DatabaseManager>().DogItems.EnsureAssetLoaded({*this, [this] { Open(); }});
}

void InventorySample::Open() {
  int32_t number = 0;
  // Takes items 0, 3, 6 and so on. The number has already gone up when the count is worked out:
  // item 0 gets 1 + 1 % 11 = 2, item 9 gets 11 and item 12 gets 3.
  for (const DogItem* item : GetContainer().Get<DatabaseManager>().DogItems.GetAllItemsSynchronous())
    if (number++ % 3 == 0) GetContainer().Get<GameServerData>().Inventory.AddItem(item->ID, 1 + number % 11);
  _controller = GetContainer().Make<InventoryController>();
  _controller->RegisterView(Owner().Get<IInventoryView>());
}

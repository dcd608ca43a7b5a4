/*
 * Lists the stacks that can fill one slot and sends the player's choice back with the type and
 * slot it was opened for. SetParams has to come before RegisterView, which wires the view and
 * lists the stacks at once from the stored values. A tap or a finished drag leaves as an event and
 * changes nothing here; the marks on chosen stacks come in through SetItemsSelected.
 */
#include "livestream/controller/launch/live_stream_launch_item_select_controller.h"

#include "economy/model/inventory_manager.h"
#include "livestream/view/interfaces/i_live_stream_launch_item_select_view.h"
#include "ui/hud/input_controller.h"

LiveStreamLaunchItemSelectController::LiveStreamLaunchItemSelectController(Container& container)
    : _inventory(container.Get<InventoryManager>()), _inputController(container.Get<InputController>()) {}

void LiveStreamLaunchItemSelectController::SetParams(DogItemTypes type, int32_t slot, int32_t required, int32_t kinds) {
  _displayType = type;
  _index = slot;
  _requiredItemNumber = required;
  _requiredKinds = kinds;
}

void LiveStreamLaunchItemSelectController::RegisterView(Handle<ILiveStreamLaunchItemSelectView> view) {
  _view = view;
  view->OnItemSelectRequested.Add(
      *this, [this](const InventoryItem& item) { OnItemSelectRequested(item, _displayType, _index); });
  view->OnItemDragEnd.Add(
      *this, [this](const InventoryItem& item, Vector2 point) { OnItemDragEnd(item, _displayType, point); });
  view->OnKitchenRequested.Add(*this, [this] { _inputController.TriggerButton(ButtonIDs::KITCHEN); });
  view->OnShopRequested.Add(*this, [this] { _inputController.TriggerButton(ButtonIDs::SHOP, {.SubMenu = "Toy"}); });
  view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  DisplayItems();
}

void LiveStreamLaunchItemSelectController::DisplayItems() {
  std::vector<InventoryManager::Entry> entries = _inventory.GetItemsOfType(_displayType);
  // With 3 required, a stack of 2 is dropped and a stack of 3 stays.
  std::erase_if(entries, [this](const auto& entry) { return entry.Stack.Quantity < _requiredItemNumber; });
  for (const auto& entry : entries) _view->DisplayItem(entry.Stack);
  // The kinds are counted after the filter: with 2 wanted and one large stack left, that stack is
  // shown together with the notice.
  if (entries.empty())
    _view->DisplayEmpty(_displayType);
  else if (std::ssize(entries) < _requiredKinds)
    _view->DisplayTooFewKinds(_displayType);
}

void LiveStreamLaunchItemSelectController::SetItemsSelected(const std::vector<InventoryItem>& items) {
  _view->SetItemsSelected(items);
}

void LiveStreamLaunchItemSelectController::CleanupViews() {
  if (_view) _view->DestroySelf();
}

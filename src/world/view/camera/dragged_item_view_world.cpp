#include "world/view/camera/dragged_item_view_world.h"

#include <algorithm>

#include "engine/scene/touch/touch.h"

void DraggedItemViewWorld::SetItemInformation(const InventoryItem& item, Callback<> onShown) {
  _inventoryItem = item;
  _itemViewBase->SetItemInformation(item, std::move(onShown));
}

// Late, so that one made in the very frame of the release hears of it too.
void DraggedItemViewWorld::OnLateUpdate() {
  if (std::ranges::count(Touches::Lifted(), 0, &Touch::Finger)) OnItemReleased(_inventoryItem);
}

void DraggedItemViewWorld::DestroySelf() {
  OnItemReleased.Clear();
  Owner().Destroy();
}

Handle<IDraggedItemViewWorld> InGameDraggedItemViewWorldFactory::Create(const InventoryItem& inventoryItem) {
  const Handle<IDraggedItemViewWorld> view = _item.Copy(Owner()).Get<IDraggedItemViewWorld>();
  view->SetItemInformation(inventoryItem);
  return view;
}

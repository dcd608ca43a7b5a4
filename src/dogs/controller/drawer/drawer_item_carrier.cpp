/*
 * Carries one item from an open drawer into the room. A press notes where the finger started, and
 * a drag that climbs far enough makes the world view; from then on drag events, the frame update
 * and the release all move that view through CarryTo. Release and Cancel both destroy it and then
 * tell DraggedItemManager how the drag ended. A set _itemWorldView is the one sign that a carry is
 * under way.
 */
#include "dogs/controller/drawer/drawer_item_carrier.h"

#include <algorithm>

#include "app/audio/i_audio_interface.h"
#include "dogs/controller/life/dragged_item_manager.h"
#include "dogs/view/interfaces/i_dog_inventory_ui_view.h"
#include "engine/scene/touch/touch.h"
#include "world/controller/coordinate_calculator.h"
#include "world/view/interfaces/i_dragged_item_view_world.h"

DrawerItemCarrier::DrawerItemCarrier(Container& container, float dragItemDistDifference)
    : _coordinateCalculator(container.Get<CoordinateCalculator>()),
      _itemWorldViewFactory(container.Get<IDraggedItemViewWorldFactory>()),
      _draggedItemManager(container.Get<DraggedItemManager>()),
      _audioInterface(container.Get<IAudioInterface>()),
      _dragItemDistDifference(dragItemDistDifference) {}

void DrawerItemCarrier::Attach(Handle<IDogInventoryUIView> drawer) {
  _drawer = drawer;
  drawer->OnItemSelected.Add<&DrawerItemCarrier::HandleOnItemSelected>(*this);
  drawer->OnItemDrag.Add<&DrawerItemCarrier::HandleOnItemDrag>(*this);
}

void DrawerItemCarrier::HandleOnItemSelected(const InventoryItem&, const Touch& touch) {
  if (touch.Finger > 0) return;
  _audioInterface.PlayOneShot("event:/SFX/UI/ItemSelected");
  _draggedItemStart = touch.Screen;
}

void DrawerItemCarrier::HandleOnItemDrag(const InventoryItem& item, const Touch& touch) {
  if (touch.Finger > 0 || !_drawer) return;
  // The comparison is strict: from a start at y 200 with a threshold of 50, a drag to 250 still
  // belongs to the list and 251 lifts the item.
  if (_itemWorldView)
    CarryTo(touch.Screen);
  else if (touch.Screen.y - _draggedItemStart.y > _dragItemDistDifference)
    Lift(item, touch.Screen);
}

void DrawerItemCarrier::Lift(const InventoryItem& item, Vector2 screen) {
  _draggedItem = item;
  _itemWorldView = _itemWorldViewFactory.Create(item);
  _drawer->SetScrolling(false);
  OnLifted();
  _itemWorldView->OnItemReleased.Add<&DrawerItemCarrier::HandleItemReleased>(*this);
  // Only the view is placed here; the dogs first hear of the item from the next CarryTo, as
  // _draggedItemPos is still empty.
  _itemWorldView->SetPosition(_coordinateCalculator.ScreenToWorldPosition(screen));
}

// The item's cell may have gone with a rebuild of the list, and the camera may move under a resting finger.
void DrawerItemCarrier::Update() {
  if (_itemWorldView) FollowFinger(Touches::All());
}

void DrawerItemCarrier::FollowFinger(const std::vector<Touch>& touches) {
  if (const auto first = std::ranges::find(touches, 0, &Touch::Finger); first != touches.end()) CarryTo(first->Screen);
}

void DrawerItemCarrier::CarryTo(Vector2 screen) {
  const Vector2 world = _coordinateCalculator.ScreenToWorldPosition(screen);
  _itemWorldView->SetPosition(world);
  // An empty optional differs from every position, so the first carry is always reported; later
  // ones only when the world position has changed.
  if (std::exchange(_draggedItemPos, world) != world) _draggedItemManager.DragItem(_draggedItem, world);
}

// Whoever hears of a meal may close the drawer: the dogs come last.
void DrawerItemCarrier::HandleItemReleased(const InventoryItem&) {
  if (!_itemWorldView || !_drawer) return;
  FollowFinger(Touches::Lifted());
  // Position and drop zone have to be read before EndDrag destroys the view.
  const Vector2 world = _itemWorldView->Position();
  const bool isPutBack = _drawer->IsPointInInventoryDropZone(world);
  EndDrag();
  _drawer->SetScrolling(true);
  OnLetGo();
  if (isPutBack) {
    _audioInterface.PlayOneShot("event:/SFX/UI/ItemTrashed");
    _draggedItemManager.CancelDrag();
  } else {
    _draggedItemManager.ReleaseItem(std::exchange(_draggedItem, {}), world);
  }
}

void DrawerItemCarrier::EndDrag() {
  // The handle is emptied before the view goes, so a call that comes back in meanwhile finds no
  // carry. Callers make sure that there is a view.
  std::exchange(_itemWorldView, nullptr)->DestroySelf();
  _draggedItemPos.reset();
}

void DrawerItemCarrier::Cancel() {
  // Without a drawer, a drag or release that still arrives is ignored.
  _drawer = nullptr;
  if (!_itemWorldView) return;
  EndDrag();
  _draggedItemManager.CancelDrag();
}

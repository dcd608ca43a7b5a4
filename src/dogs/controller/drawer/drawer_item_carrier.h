#pragma once
#include <optional>
#include <vector>

#include "economy/model/inventory_item.h"
#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "engine/core/values/values.h"

class CoordinateCalculator;
class DraggedItemManager;
struct IAudioInterface;
struct IDogInventoryUIView;
struct IDraggedItemViewWorld;
struct IDraggedItemViewWorldFactory;
struct Touch;

// From the drawer to a dog: what the first finger pulls upwards out of the drawer follows it through the room, and is
// offered to the dogs where it is let go, unless that is over the drawer.
//
//   _carrier.Attach(view);  // then Update() in every frame, and Cancel() when the drawer goes
class DrawerItemCarrier : public Tracked {
 public:
  DrawerItemCarrier(Container& container, float dragItemDistDifference);  // pixels upwards; less only scrolls

  Event<> OnLifted, OnLetGo;

  void Attach(Handle<IDogInventoryUIView> drawer);
  void Update();
  void Cancel();

 private:
  void HandleOnItemSelected(const InventoryItem& item, const Touch& touch);
  void HandleOnItemDrag(const InventoryItem& item, const Touch& touch);
  void Lift(const InventoryItem& item, Vector2 screen);
  void FollowFinger(const std::vector<Touch>& touches);
  void CarryTo(Vector2 screen);
  void HandleItemReleased(const InventoryItem& item);
  void EndDrag();

  const CoordinateCalculator& _coordinateCalculator;
  IDraggedItemViewWorldFactory& _itemWorldViewFactory;
  DraggedItemManager& _draggedItemManager;
  IAudioInterface& _audioInterface;
  const float _dragItemDistDifference;

  Handle<IDogInventoryUIView> _drawer;
  Vector2 _draggedItemStart;                     // on the screen
  Handle<IDraggedItemViewWorld> _itemWorldView;  // while an item is lifted
  InventoryItem _draggedItem;
  std::optional<Vector2> _draggedItemPos;  // in the world, where the dogs know it to be
};

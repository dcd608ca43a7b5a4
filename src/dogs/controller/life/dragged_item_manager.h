#pragma once
#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "engine/core/values/values.h"

class DogItemManager;
class DogListController;
class DogModel;
class InventoryItem;
struct DogItem;
struct IAudioInterface;

// Tells the dogs where the player holds an item, and where it is let go. A dog that takes it takes it out of the
// inventory too. Every drag ends with one of the last two:
//
//   _draggedItemManager.DragItem(treat, world);
//   isOverDrawer ? _draggedItemManager.CancelDrag() : _draggedItemManager.ReleaseItem(treat, world);
class DraggedItemManager : public Tracked {
 public:
  explicit DraggedItemManager(Container& container);

  void DragItem(const InventoryItem& item, Vector2 position);
  void ReleaseItem(const InventoryItem& item, Vector2 position);
  void CancelDrag();  // silently; also when there is none
  bool IsItemDragging() const { return _isItemDragging; }

  // With the item's row, its place in the world and the dog that is closest to it, if there is any.
  using ItemEvent = Event<const InventoryItem&, const DogItem&, Vector2, Handle<DogModel>>;
  ItemEvent OnItemDragged, OnItemReleased;
  Event<> OnDragCancelled;

 private:
  Handle<DogModel> GetClosestDog(Vector2 position) const;

  const DogListController& _dogListController;
  const DogItemManager& _dogItemManager;
  IAudioInterface& _audioInterface;
  bool _isItemDragging = false;
};

/*
 * Passes the player's drag on to listeners, adding the item's row and the closest dog that
 * DogListController finds for the position. Each drag call sets _isItemDragging, and a release or
 * cancel clears it.
 */
#include "dogs/controller/life/dragged_item_manager.h"

#include "app/audio/i_audio_interface.h"
#include "dogs/controller/life/dog_list_controller.h"
#include "dogs/model/dog_item_manager.h"
#include "dogs/model/dog_model.h"

DraggedItemManager::DraggedItemManager(Container& container)
    : _dogListController(container.Get<DogListController>()),
      _dogItemManager(container.Get<DogItemManager>()),
      _audioInterface(container.Get<IAudioInterface>()) {}

void DraggedItemManager::DragItem(const InventoryItem& item, Vector2 position) {
  _isItemDragging = true;
  if (const auto row = _dogItemManager.GetItem(item.ID)) OnItemDragged(item, *row, position, GetClosestDog(position));
}

void DraggedItemManager::ReleaseItem(const InventoryItem& item, Vector2 position) {
  // Cleared before the event, so a listener that asks IsItemDragging finds the drag over. An item
  // without a row only makes the trash sound.
  _isItemDragging = false;
  const auto row = _dogItemManager.GetItem(item.ID);
  if (row && OnItemReleased)
    OnItemReleased(item, *row, position, GetClosestDog(position));
  else
    _audioInterface.PlayOneShot("event:/SFX/UI/ItemTrashed");
}

void DraggedItemManager::CancelDrag() {
  // Clears the flag before telling listeners; a second cancel finds it false and does nothing.
  if (std::exchange(_isItemDragging, false)) OnDragCancelled();
}

Handle<DogModel> DraggedItemManager::GetClosestDog(Vector2 position) const {
  const Handle<DogController> closest = _dogListController.GetClosestDogInteraction(position);
  return closest ? &closest->Dog() : nullptr;
}

#pragma once
#include "dogs/controller/behaviours/i_basic_interaction_handler.h"
#include "engine/core/run/container.h"
#include "engine/core/values/values.h"

class DogModel;
class DraggedItemManager;
class InventoryItem;
struct DogItem;
struct IDogView;
struct IDogViewInteract;
struct Touch;

// How a dog on air answers the player: to rubbing, and to an item that comes near. Taps mean nothing here.
class InteractionHandler_LS : public IBasicInteractionHandler {
 public:
  static constexpr float AnticipationRadius = 300;

  InteractionHandler_LS(Container& container, Handle<IDogBehaviour> parentBehav, DogController& dogController);

  void Activate() override;
  void Cleanup() override;
  void Update() override {}

 private:
  void HandleDragging(const InventoryItem& item, const DogItem& dogItem, Vector2 position, Handle<DogModel> closestDog);
  void HandleDogPetting(IDogView& dogView, const Touch& touch);

  Container& _container;
  DraggedItemManager& _draggedItemManager;
  Handle<IDogBehaviour> _parentBehav;
  const DogModel& _dogModel;
  Handle<IDogViewInteract> _dogView;
};

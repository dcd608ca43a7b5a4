/*
 * Watches for items dragged near the dog and for drags on the dog itself, and answers each with
 * OnInterruptRequested, carrying the behaviour that should run next. It doesn't switch behaviours
 * itself; that is left to whoever listens. Its subscriptions last from Activate to Cleanup.
 */
#include "livestream/controller/dogs/interaction_handler_ls.h"

#include "dogs/controller/behaviours/dog_petting_behaviour.h"
#include "dogs/controller/life/dog_controller.h"
#include "dogs/controller/life/dragged_item_manager.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "engine/scene/touch/touch.h"
#include "livestream/controller/dogs/dog_anticipation_behaviour_ls.h"

InteractionHandler_LS::InteractionHandler_LS(Container& container, Handle<IDogBehaviour> parentBehav,
                                             DogController& dogController)
    : _container(container),
      _draggedItemManager(container.Get<DraggedItemManager>()),
      _parentBehav(std::move(parentBehav)),
      _dogModel(dogController.Dog()),
      _dogView(dogController.DogViewInteract()) {}

void InteractionHandler_LS::Activate() {
  _dogView->OnDragEvent.Add<&InteractionHandler_LS::HandleDogPetting>(*this);
  _draggedItemManager.OnItemDragged.Add<&InteractionHandler_LS::HandleDragging>(*this);
}

void InteractionHandler_LS::Cleanup() {
  // With the listeners gone first, nothing later in the cleanup can ask for an interrupt.
  OnInterruptRequested.Clear();
  _draggedItemManager.OnItemDragged.Remove<&InteractionHandler_LS::HandleDragging>(*this);
  // The view can disappear before this handler does, and its event goes with it.
  if (_dogView) _dogView->OnDragEvent.Remove<&InteractionHandler_LS::HandleDogPetting>(*this);
}

void InteractionHandler_LS::HandleDragging(const InventoryItem&, const DogItem&, Vector2 position, Handle<DogModel>) {
  // An item at exactly AnticipationRadius still counts as too far away.
  if (_dogModel.InteractionDisabled() || Distance(_dogView->GetInteractPos(), position) >= AnticipationRadius) return;
  const auto anticipation = _container.Get<DogAnticipationBehaviour_LS::Factory>()();
  // The parent is handed over as a shared pointer, so the dog can go back to it when the
  // anticipation ends.
  if (_parentBehav) anticipation->SetReturnTo(_parentBehav->shared_from_this());
  OnInterruptRequested(anticipation);
}

void InteractionHandler_LS::HandleDogPetting(IDogView&, const Touch& touch) {
  // Only finger 0 pets, so a second finger on the screen starts nothing.
  if (touch.Finger > 0 || _dogModel.InteractionDisabled() || _dogModel.PettingDisabled) return;
  OnInterruptRequested(_container.Get<DogPettingBehaviour::Factory>()());
}

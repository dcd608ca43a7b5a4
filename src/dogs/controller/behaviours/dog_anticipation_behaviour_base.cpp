/*
 * Runs a dog's wait for an item that is being dragged. Activate subscribes to the drag,
 * HandleDragging chooses the animation by distance, and a release goes to the derived class or
 * ends the wait. _dogController also tells whether the behaviour is running: Activate sets it,
 * Cleanup clears it, and handlers that may be called late test it first. During a meal a second
 * handler listens to the player, so that something else can interrupt it.
 */
#include "dogs/controller/behaviours/dog_anticipation_behaviour_base.h"

#include "app/errors/server_error_logger.h"
#include "content/rows/items/dog_item.h"
#include "dogs/controller/life/dog_animation_controller.h"
#include "dogs/controller/life/dog_controller.h"
#include "dogs/controller/life/dragged_item_manager.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"

DogAnticipationBehaviourBase::DogAnticipationBehaviourBase(Container& container)
    : _draggedItemManager(container.Get<DraggedItemManager>()),
      _serverErrorLogger(container.Get<ServerErrorLogger>()),
      _interactionHanderFactory(container.Get<IBasicInteractionHandlerFactory>()) {}

// One that cannot be returned to is ignored, and what was set earlier stays.
void DogAnticipationBehaviourBase::SetReturnTo(std::shared_ptr<IDogBehaviour> returnTo) {
  if (CanReturnTo(returnTo)) _returnTo = std::move(returnTo);
}

void DogAnticipationBehaviourBase::Activate(DogController& controller) {
  // The drag may have ended since this behaviour was requested, and then no event would come to
  // end the wait. The handles are still null after this exit, which is why Cleanup tests
  // _dogAnimationController.
  if (!_draggedItemManager.IsItemDragging()) return ExitBehaviour();
  _dogController = &controller;
  _dogModel = &controller.Dog();
  _dogViewInteract = controller.DogViewInteract();
  _dogAnimationController = &controller.Animations();
  _draggedItemManager.OnItemDragged.Add<&DogAnticipationBehaviourBase::HandleDragging>(*this);
  _draggedItemManager.OnItemReleased.Add<&DogAnticipationBehaviourBase::HandleItemReleased>(*this);
  _draggedItemManager.OnDragCancelled.Add<&DogAnticipationBehaviourBase::HandleDragCancelled>(*this);
}

void DogAnticipationBehaviourBase::HandleDragging(const InventoryItem&, const DogItem& dogItem, Vector2 position,
                                                  Handle<DogModel> closestDog) {
  if (!_dogController) return;
  const float distance = Distance(_dogViewInteract->GetInteractPos(), position);
  if (distance >= AnticipationRadius) return ExitBehaviour();
  // A dog that would refuse keeps its animation but stays subscribed, so that a release over it
  // can still be declined.
  if (!WouldAccept(dogItem)) return;
  // Within 150 only the closest dog shows ItemHover, and others just look happy. At 120 it depends
  // on closestDog; at 200 each of them is curious.
  const DogAnimations close = closestDog == _dogModel ? DogAnimations::ItemHover : DogAnimations::SitFrontHappy;
  _dogAnimationController->SetAnimation(distance < HypeRadius ? close : DogAnimations::SitFrontCurious, true, false);
}

bool DogAnticipationBehaviourBase::WouldAccept(const DogItem& dogItem) const {
  return (dogItem.ItemType == DogItemTypes::Food && _dogModel->FeedChargesRemaining() > 0) ||
         (dogItem.ItemType == DogItemTypes::Toy && !_dogModel->HasPlayItem());
}

// A dog that is still eating hears of releases anywhere, too.
void DogAnticipationBehaviourBase::HandleItemReleased(const InventoryItem& item, const DogItem& dogItem,
                                                      Vector2 position, Handle<DogModel> closestDog) {
  if (!_dogController) return;
  if (closestDog != _dogModel || Distance(_dogViewInteract->GetInteractPos(), position) >= AnticipationRadius)
    return ExitBehaviour();
  // If the dog is still eating an earlier treat, the end of that animation must not cut off the
  // answer to this one.
  _dogAnimationController->OnShortAnimationFinished.Remove<&DogAnticipationBehaviourBase::HandleShortAnimationFinished>(
      *this);
  try {
    if (dogItem.ItemType == DogItemTypes::Food) HandleOnFeedPressed(item, dogItem);
    if (dogItem.ItemType == DogItemTypes::Toy) HandleOnToyPressed(item, dogItem);
  } catch (const std::exception& error) {
    Log::Error(error.what());
    // The behaviour ends even though the answer failed, or the dog would be stuck in it.
    ExitBehaviour();
    _serverErrorLogger.LogError(error);
  }
}

void DogAnticipationBehaviourBase::ExitAfterShortAnimation() {
  if (!_dogController) return;  // whoever heard of the meal has sent the dog elsewhere
  // Without a running animation its end would never be reported, so the behaviour finishes now.
  if (!_dogAnimationController->IsRunningShortAnimation()) return HandleShortAnimationFinished();
  _dogAnimationController->OnShortAnimationFinished.Add<&DogAnticipationBehaviourBase::HandleShortAnimationFinished>(
      *this);
  // A second treat during the meal keeps the handler of the first.
  if (_basicInteractionHander) return;
  // Has no parent, so a behaviour it requests is not told to come back to this meal.
  _basicInteractionHander = _interactionHanderFactory(nullptr, *_dogController);
  _basicInteractionHander->OnInterruptRequested.Add<&DogAnticipationBehaviourBase::HandleInterruptRequested>(*this);
  _basicInteractionHander->Activate();
}

// Only announces the end and does not clean up. A target that cannot be returned to is passed on
// as null.
void DogAnticipationBehaviourBase::ExitBehaviour(std::shared_ptr<IDogBehaviour> exitTo) {
  OnBehaviourComplete(CanReturnTo(exitTo) ? exitTo : nullptr);
}

void DogAnticipationBehaviourBase::Cleanup() {
  // Cleared first, so that a handler called during the steps below does nothing.
  _dogController = nullptr;
  _draggedItemManager.OnItemDragged.Remove<&DogAnticipationBehaviourBase::HandleDragging>(*this);
  _draggedItemManager.OnItemReleased.Remove<&DogAnticipationBehaviourBase::HandleItemReleased>(*this);
  _draggedItemManager.OnDragCancelled.Remove<&DogAnticipationBehaviourBase::HandleDragCancelled>(*this);
  if (_dogAnimationController)
    _dogAnimationController->OnShortAnimationFinished
        .Remove<&DogAnticipationBehaviourBase::HandleShortAnimationFinished>(*this);
  // The member is emptied before the call, so a nested Cleanup cannot end the handler twice.
  if (_basicInteractionHander) std::exchange(_basicInteractionHander, nullptr)->Cleanup();
}

/*
 * Plays a dog's answer to food or a toy during a stream. Both handlers send the item through Take,
 * which shows the effects and reports to the LiveStreamExecutor, then start a one-shot animation
 * and ask to leave after it. A toy is also put on display, and Cleanup takes it away.
 */
#include "livestream/controller/dogs/dog_anticipation_behaviour_ls.h"

#include "dogs/controller/life/dog_animation_controller.h"
#include "dogs/model/dog_item_calculator.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "livestream/model/live_stream_executor.h"

DogAnticipationBehaviour_LS::DogAnticipationBehaviour_LS(Container& container)
    : DogAnticipationBehaviourBase(container),
      _executor(container.Get<LiveStreamExecutor>()),
      _dogItemCalculator(container.Get<DogItemCalculator>()) {}

void DogAnticipationBehaviour_LS::HandleOnFeedPressed(const InventoryItem& item, const DogItem&) {
  const bool isFavorite = Take(item);
  _dogAnimationController->RunResponseOneShot(isFavorite ? DogAnimations::ItemEatC : DogAnimations::ItemEat);
  ExitAfterShortAnimation();
}

void DogAnticipationBehaviour_LS::HandleOnToyPressed(const InventoryItem& item, const DogItem&) {
  _showsToy = true;
  _dogViewInteract->ForcePlayItemDisplay(item);
  Take(item);
  _dogAnimationController->RunResponseOneShot(DogAnimations::ItemToy);
  ExitAfterShortAnimation();
}

// Whether it is one of the dog's favourites.
bool DogAnticipationBehaviour_LS::Take(const InventoryItem& item) {
  // The crits are worked out before the executor hears of the item, so nothing it does to the dog
  // can affect them.
  const std::vector<FavoriteMapItem> crits = _dogItemCalculator.CalculateLPMGain(item, *_dogModel->Description).Crits;
  _dogViewInteract->PlayCrit(crits);
  _executor.HandleItemGiven(*_dogModel, item);
  _dogViewInteract->PlayAffectionGainParticles(1);
  return !crits.empty();
}

// The toy goes however the play ends: with its animation, or with the player's next move.
void DogAnticipationBehaviour_LS::Cleanup() {
  // The flag is reset as it is read, so a second Cleanup, or one after food, leaves the display
  // alone. The view may be gone by now.
  if (std::exchange(_showsToy, false) && _dogViewInteract) _dogViewInteract->ForcePlayItemDisplay({});
  DogAnticipationBehaviourBase::Cleanup();
}

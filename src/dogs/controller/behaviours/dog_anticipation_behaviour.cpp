/*
 * Settles what happens when a treat or toy is let go over the dog: the item changes hands, the dog
 * answers with an animation and the quests hear of it. Both handlers begin with TryTake; if that
 * returns false, it has already ended the behaviour and the caller may only return. A treat keeps
 * the behaviour alive until the short animation is over, whereas a toy ends it at once.
 */
#include "dogs/controller/behaviours/dog_anticipation_behaviour.h"

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "content/rows/items/dog_item.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "dogs/controller/life/dog_animation_controller.h"
#include "dogs/model/dog_interaction_manager.h"
#include "dogs/model/dog_item_calculator.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "economy/model/inventory_manager.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"

namespace {
constexpr float PlaySeconds = 1;
}

DogAnticipationBehaviour::DogAnticipationBehaviour(Container& container)
    : DogAnticipationBehaviourBase(container),
      _questManager(container.Get<InteractionEventManager>()),
      _affectionManager(container.Get<DogInteractionManager>()),
      _dogItemCalculator(container.Get<DogItemCalculator>()),
      _inventoryManager(container.Get<InventoryManager>()),
      _recipeManager(container.Get<KitchenRecipeManager>()),
      _walkFactory(container.Get<DogWalkBehaviour::Factory>()),
      _audioInterface(container.Get<IAudioInterface>()),
      _gameServerData(container.Get<GameServerData>()) {}

void DogAnticipationBehaviour::HandleOnFeedPressed(const InventoryItem& item, const DogItem& dogItem) {
  if (!TryTake(item, _dogModel->FeedChargesRemaining() > 0)) return;
  // One entry in Crits is enough to make the treat a favourite.
  const bool isFavorite = !_dogItemCalculator.CalculateLPMGain(item, *_dogModel->Description).Crits.empty();
  // Has to start before ExitAfterShortAnimation, which exits at once if no short animation is
  // running.
  _dogAnimationController->RunResponseOneShot(isFavorite ? DogAnimations::ItemEatC : DogAnimations::ItemEat);
  ReportMeal(item, dogItem);
  ExitAfterShortAnimation();
}

void DogAnticipationBehaviour::HandleOnToyPressed(const InventoryItem& item, const DogItem& dogItem) {
  if (!TryTake(item, !_dogModel->HasPlayItem())) return;
  _dogAnimationController->RunLoopedResponseAnimation(DogAnimations::ItemPlay, PlaySeconds);
  ReportToy(item, dogItem);
  // The explicit null passes over _returnTo, so the dog does not resume what it did before the
  // item came.
  if (!_gameServerData.GameplayData.DogWalkAfterGiveToy) return ExitBehaviour(nullptr);
  const auto walk = _walkFactory();
  // Set before the exit, as the listener may start the walk at once.
  walk->SetRandomParams(DogModel::WalkSpeed, _dogModel->Description->DogSize, nullptr);
  ExitBehaviour(walk);
}

// What the player held may have been used up meanwhile.
bool DogAnticipationBehaviour::TryTake(const InventoryItem& item, bool isWanted) {
  // The info opens for a refusal as well.
  _dogViewInteract->OpenDogInfo();
  // The stock must cover the whole quantity: with 1 left, an item of quantity 2 is declined.
  if (!isWanted || _inventoryManager.GetItemCount(item) < item.Quantity) {
    _dogViewInteract->PlayEmoteAt("Nothanks");
    _audioInterface.PlayOneShot("event:/SFX/UI/ItemError");
    ExitBehaviour();
    return false;
  }
  // Nothing has changed up to here, so a refusal costs neither the dog nor the inventory anything.
  _affectionManager.GiveDogItem(*_dogModel, item);
  _inventoryManager.RemoveItem(item);
  _dogViewInteract->PlayAffectionGainParticles(1);
  return true;
}

// Every tier of a treat counts as its first, and as itself.
void DogAnticipationBehaviour::ReportMeal(const InventoryItem& item, const DogItem& dogItem) {
  const std::string food = _recipeManager.GetChainOutcomeForItem(item.ID);
  ReportFood(food, item);
  // The reports for any food stand outside ReportFood, or a higher tier would count as two meals.
  // Such a treat with a chain makes 4 + 2 + 2 + 4 = 12 reports, a first tier without one 4 + 2 =
  // 6.
  Report(InteractionIDs::FEED_ANY_ID(_dogModel->ID));
  Report(InteractionIDs::FEED_ANY_ANY);
  if (!dogItem.ItemTypeChain.empty()) {
    Report(InteractionIDs::FEED_CHAINID_ID(dogItem.ItemTypeChain, _dogModel->ID));
    Report(InteractionIDs::FEED_CHAINID_ANY(dogItem.ItemTypeChain));
  }
  // For a first tier both IDs are the same, and a second call would count it twice.
  if (food != item.ID) ReportFood(item.ID, item);
}

void DogAnticipationBehaviour::ReportFood(const std::string& food, const InventoryItem& item) {
  // A missing flavor or color goes into the ID as an empty string.
  const std::string unique = InteractionIDs::FOOD_UNIQUE_ID(food, item.GetPropertyValueOrDefault("flavor", ""),
                                                            item.GetPropertyValueOrDefault("color", ""));
  for (const std::string& what : {unique, food}) {
    Report(InteractionIDs::FEED_ID_ID(what, _dogModel->ID));
    Report(InteractionIDs::FEED_ID_ANY(what));
  }
}

void DogAnticipationBehaviour::ReportToy(const InventoryItem& item, const DogItem& dogItem) {
  Report(InteractionIDs::ITEM_ANY_ANY);
  // A failure here is only logged, so the reports below still go out. One thrown by the others
  // reaches HandleItemReleased, which ends the behaviour.
  try {
    Report(InteractionIDs::ITEM_ANY_DOGID(_dogModel->ID));
  } catch (const std::exception& error) {
    Log::Error(error.what());
  }
  Report(InteractionIDs::ITEM_ITEMID_ANY(item.ID));
  Report(InteractionIDs::ITEM_ITEMID_DOGID(item.ID, _dogModel->ID));
  if (dogItem.ItemTypeChain.empty()) return;
  Report(InteractionIDs::ITEM_CHAINID_ANY(dogItem.ItemTypeChain));
  Report(InteractionIDs::ITEM_CHAINID_DOGID(dogItem.ItemTypeChain, _dogModel->ID));
}

// Counts one whatever the item's quantity.
void DogAnticipationBehaviour::Report(std::string_view interactionID) {
  _questManager.ObserveInteraction(interactionID, 1);
}

/*
 * Pays out finished furniture and reports it to the quest interactions. A tap in the room takes
 * the finished pieces from the recipe manager, has the view animate them and passes the same list
 * to CollectItems. The workshop's window calls CollectItems directly on an instance without a
 * view, so that method must not touch _view.
 */
#include "crafting/controller/spots/workshop_collection_controller.h"

#include "app/audio/ambience_manager.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "economy/model/i_reward_manager.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "ui/hud/input_controller.h"
#include "world/view/interfaces/i_zone_action_spot_collect_views.h"

WorkshopCollectionController::WorkshopCollectionController(Container& container)
    : _container(container), _workshopManager(container.Get<WorkshopRecipeManager>()) {}

void WorkshopCollectionController::SetView(Handle<IZoneActionSpotWorkshopCollectView> view) {
  _view = view;
  view->OnButtonTap.Add(*this, [this](IButtonView&) { HandleOnCollectItemsRequested(); });
  view->OnWorkshopOn.Add<&WorkshopCollectionController::HandleOnWorkshopOn>(*this);
}

void WorkshopCollectionController::HandleOnCollectItemsRequested() {
  // Until the setup is complete a tap neither collects nor opens the workshop.
  if (!_workshopManager.SetupComplete()) return;
  if (_workshopManager.AnyItemsAwaitingCollection()) {
    const std::vector<InventoryItem> pieces = _workshopManager.GetCompletedItems(true);
    _view->CreateCollectAnimation(pieces);
    return CollectItems(pieces);
  }
  _container.Get<InputController>().TriggerButton(ButtonIDs::WORKSHOP);
  _view->UpdateAttention();
}

// Two stacks in the list give two rewards and four reports: one under the piece's own ID and one
// under the general ID for each.
void WorkshopCollectionController::CollectItems(const std::vector<InventoryItem>& completeItems) {
  auto& interactions = _container.Get<InteractionEventManager>();
  for (const InventoryItem& piece : completeItems) {
    interactions.ObserveInteraction(InteractionIDs::WORKSHOP_CRAFT_COMPLETE_ID(piece.ID), 1);
    interactions.ObserveInteraction(InteractionIDs::WORKSHOP_CRAFT_ANY, 1);
    _container.Get<IRewardManager>().GiveReward(RewardTypes::Furniture, piece.ID, 1, RewardDisplayParams::None());
  }
}

void WorkshopCollectionController::HandleOnWorkshopOn(bool workShopOn) {
  _container.Get<AmbienceManager>().SetWorkshopPercentage(workShopOn ? 1 : 0);
}

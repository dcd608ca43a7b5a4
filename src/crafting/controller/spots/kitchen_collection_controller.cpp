/*
 * Hands finished dishes over as rewards and reports them to quests. Dishes come from a tap on the
 * kitchen's spot or from KitchenController, which calls CollectItems itself when something
 * finishes. CollectItems does not use the view, so it also works before SetView.
 */
#include "crafting/controller/spots/kitchen_collection_controller.h"

#include "app/audio/ambience_manager.h"
#include "app/state/game_server_data.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "economy/model/i_reward_manager.h"
#include "economy/model/rewards/reward_item_params.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "ui/hud/input_controller.h"
#include "world/view/interfaces/i_zone_action_spot_collect_views.h"

KitchenCollectionController::KitchenCollectionController(Container& container)
    : _container(container), _kitchenManager(container.Get<KitchenRecipeManager>()) {}

void KitchenCollectionController::SetView(Handle<IZoneActionSpotKitchenCollectView> view) {
  _view = view;
  view->OnButtonTap.Add(*this, [this](IButtonView&) { HandleOnCollectItemsRequested(); });
  view->OnOvenOn.Add<&KitchenCollectionController::HandleOnOvenOn>(*this);
}

void KitchenCollectionController::HandleOnCollectItemsRequested() {
  // Taps are ignored until the recipe manager has been set up.
  if (!_kitchenManager.SetupComplete()) return;
  // A tap does one thing: it collects when dishes are waiting, and only otherwise opens the
  // kitchen.
  if (_kitchenManager.AnyItemsAwaitingCollection()) {
    // Fetching the dishes also takes them away, so the animation and the rewards share this one
    // list.
    const std::vector<InventoryItem> dishes = _kitchenManager.GetCompletedItems(true);
    _view->CreateCollectAnimation(dishes);
    return CollectItems(dishes);
  }
  _container.Get<InputController>().TriggerButton(ButtonIDs::KITCHEN);
  // Cleared before UpdateAttention, so the view is refreshed with the new state.
  _container.Get<GameServerData>().RecipeData.NewKitchenRecipe = false;
  _view->UpdateAttention();
}

void KitchenCollectionController::CollectItems(const std::vector<InventoryItem>& completeItems) {
  for (const InventoryItem& dish : completeItems) {
    ReportBaked(dish);
    // Each dish gets a reward object of its own, as GiveReward receives a shared pointer to it.
    const auto reward = std::make_shared<RewardInventoryItemParams>();
    reward->ItemID = dish.ID;
    reward->InventoryItem = dish;
    reward->AddAmount = dish.Quantity;
    _container.Get<IRewardManager>().GiveReward(reward, RewardDisplayParams::None());
  }
}

// Quests know every tier of a treat by its first; a higher one is also reported as itself.
void KitchenCollectionController::ReportBaked(const InventoryItem& dish) const {
  auto& interactions = _container.Get<InteractionEventManager>();
  const auto reportAs = [&](const std::string& food) {
    // A missing property becomes an empty text, as in KitchenController, so the IDs for starting
    // and completing a bake are built alike.
    const std::string unique = InteractionIDs::FOOD_UNIQUE_ID(food, dish.GetPropertyValueOrDefault("flavor", ""),
                                                              dish.GetPropertyValueOrDefault("color", ""));
    interactions.ObserveInteraction(InteractionIDs::KITCHEN_BAKE_COMPLETE_TREATID(unique), 1);
    interactions.ObserveInteraction(InteractionIDs::KITCHEN_BAKE_COMPLETE_TREATID(food), 1);
  };
  const std::string food = _kitchenManager.GetChainOutcomeForItem(dish.ID);
  reportAs(food);
  // A higher tier makes five reports in all and a first-tier treat three. Each counts 1 per dish,
  // whatever its quantity.
  if (food != dish.ID) reportAs(dish.ID);
  interactions.ObserveInteraction(InteractionIDs::KITCHEN_BAKE_COMPLETE_ANY, 1);
}

void KitchenCollectionController::HandleOnOvenOn(bool ovenOn) {
  _container.Get<AmbienceManager>().SetKitchenPercentage(ovenOn ? 1 : 0);
}

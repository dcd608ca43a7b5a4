/*
 * Chooses what the oven shows from the state of its recipe queue. The base class calls ShowState
 * once rig and recipes are there and again on queue events; finished food goes before baking, and
 * baking before an empty queue. Collecting plays its own animation beside the flight of the items,
 * after which the base class calls EndCollecting and then looks at the queue afresh.
 */
#include "world/view/spots/collect/zone_action_spot_kitchen_collect_view.h"

#include "app/audio/i_audio_interface.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/model/recipe_data.h"

void ZoneActionSpotKitchenCollectView::Initialise(Container& container) {
  ZoneActionSpotMachineView::Initialise(container);
  Watch(container.Get<KitchenRecipeManager>());
  LoadRig(*_spine, "oven");
}

// The base class joins this with AnythingToClaim and the state of the HUD button, so an empty
// queue alone doesn't show the icon.
bool ZoneActionSpotKitchenCollectView::WantsAttention() const {
  return _recipeManager->IsQueueEmpty() || _recipeData->NewKitchenRecipe;
}

void ZoneActionSpotKitchenCollectView::ShowState() {
  UpdateAttention();
  if (AnythingToClaim())
    ShowDone();
  else if (!_recipeManager->IsQueueEmpty())
    ShowBaking();
  else if (Machine().Playing() != "Inactive")
    ShowCold();
}

void ZoneActionSpotKitchenCollectView::ShowDone() {
  _audioInterface->PlayOneShot("event:/SFX/UI/KitchenItemFinished");
  // Both names count as done: "Complete" runs once and hands over to the queued "Complete_Idle",
  // so a further event in either doesn't start the opening again.
  if (Machine().Playing() == "Complete" || Machine().Playing() == "Complete_Idle") return;
  OnOvenOn(false);
  Machine().Play("Complete", Repeat::Once);
  Machine().Queue("Complete_Idle");
  _ready->SetActive(true);
  _glow->SwitchLight(true);
  _audioInterface->PlayOneShot("event:/SFX/Rewards/RewardItem");
}

void ZoneActionSpotKitchenCollectView::ShowBaking() {
  if (Machine().Playing() == "Active") return;
  OnOvenOn(true);
  Machine().Play("Active");
  _ready->SetActive(false);
  _glow->SwitchLight(true);
}

void ZoneActionSpotKitchenCollectView::ShowCold() {
  Machine().Play("Inactive");
  _ready->SetActive(false);
  _glow->SwitchLight(false);
}

void ZoneActionSpotKitchenCollectView::CreateCollectAnimation(std::vector<InventoryItem> items) {
  _audioInterface->PlayOneShot("event:/SFX/Rewards/RewardItem");
  Start(FlyOut(std::move(items)));
  // The rig is touched only when it has loaded and is active; the items fly in either case.
  if (_rigsLoading == 0 && _spine->IsActive()) Machine().Play("Finshed", Repeat::Once, Transition::Immediate);
}

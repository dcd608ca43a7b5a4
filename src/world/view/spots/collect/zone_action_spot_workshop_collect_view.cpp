/*
 * Shows the workbench and a second rig, the box, according to the workshop's queue and to whether
 * the player has the workshop button. ShowState hides the bench or picks done, working or idle,
 * and the box is seen only with finished pieces or during a collection. The icon is also refreshed
 * on a timer, apart from the queue events that redraw the rigs.
 */
#include "world/view/spots/collect/zone_action_spot_workshop_collect_view.h"

#include "app/audio/i_audio_interface.h"
#include "crafting/model/recipe_data.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "engine/core/run/every.h"
#include "ui/hud/button_manager.h"

void ZoneActionSpotWorkshopCollectView::Initialise(Container& container) {
  ZoneActionSpotMachineView::Initialise(container);
  Watch(container.Get<WorkshopRecipeManager>());
  LoadRig(*_spine, "workbench");
  LoadRig(*_boxSpine, "workbox");
}

// New recipes raise no event.
void ZoneActionSpotWorkshopCollectView::OnUpdate() {
  if (Every(1, _timer)) UpdateAttention();
}

void ZoneActionSpotWorkshopCollectView::HandleButtonsChanged() {
  UpdateAttention();
  // The full redraw runs only when the button and the bench's visibility disagree; other button
  // changes touch the icon alone.
  if (_buttonManager->IsButtonActive(ButtonIDs::WORKSHOP) != _spine->Owner().IsActiveSelf()) UpdateUI();
}

bool ZoneActionSpotWorkshopCollectView::WantsAttention() const {
  return !_recipeData->NewWorkshopRecipeTypeList.empty();
}

void ZoneActionSpotWorkshopCollectView::ShowState() {
  const bool hasWorkshop = _buttonManager->IsButtonActive(ButtonIDs::WORKSHOP);
  // Visibility comes before all else, since without the workshop neither animation nor sound
  // should start.
  _spine->Owner().SetActive(hasWorkshop);
  if (!hasWorkshop) return;
  UpdateAttention();
  if (AnythingToClaim()) return ShowDone();
  const bool isWorking = !_recipeManager->IsQueueEmpty();
  const std::string_view animation = isWorking ? "Active" : "inactive";
  // An event that leaves the state as it is ends here, so the running animation isn't restarted
  // and OnWorkshopOn(true) is raised only on entering "Active".
  if (Machine().Playing() == animation) return;
  if (isWorking) OnWorkshopOn(true);
  ShowWithoutBox(animation);
}

void ZoneActionSpotWorkshopCollectView::ShowDone() {
  _audioInterface->PlayOneShot("event:/SFX/UI/WorkshopItemFinished");
  OnWorkshopOn(false);
  Machine().Play("Complete");
  _boxSpine->Owner().SetActive(true);
  _boxSpine->GetSkeleton()->Play("Idle");
  _audioInterface->PlayOneShot("event:/SFX/Rewards/RewardItem");
}

// EndCollecting relies on this to put away the opened box: the bench may already play "inactive",
// and then ShowState returns before it reaches the box.
void ZoneActionSpotWorkshopCollectView::ShowWithoutBox(std::string_view animation) {
  Machine().Play(animation);
  _boxSpine->Owner().SetActive(false);
}

// Taking the pieces has just put the box away; it comes back to be opened.
void ZoneActionSpotWorkshopCollectView::CreateCollectAnimation(std::vector<InventoryItem> items) {
  _audioInterface->PlayOneShot("event:/SFX/Rewards/RewardItem");
  Start(FlyOut(std::move(items)));
  // The items fly even without the rigs, but the box can be opened only when both have loaded.
  if (_rigsLoading > 0) return;
  _boxSpine->Owner().SetActive(true);
  _boxSpine->GetSkeleton()->Play("Open", Repeat::Once, Transition::Immediate);
}

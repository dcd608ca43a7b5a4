/*
 * Joins two things that get ready in their own time, the recipes and the rigs, and lets the
 * subclass draw its state once both are there. A subclass calls Watch and LoadRig while
 * initialising; after that queue events, loaded rigs and the end of a collection all go through
 * UpdateUI. The attention icon is handled apart from this and doesn't wait for the rigs.
 */
#include "world/view/spots/collect/zone_action_spot_machine_view.h"

#include "app/state/game_server_data.h"
#include "content/bundles/asset_bundle_manager.h"
#include "crafting/model/recipe_manager.h"
#include "ui/hud/button_manager.h"
#include "world/view/spots/collect/collect_animation_view.h"

void ZoneActionSpotMachineView::Watch(RecipeManager& recipeManager) {
  // This has to be set before OnStart, which reads the queue for the icon and waits for its setup.
  _recipeManager = &recipeManager;
  _recipeData = &GetContainer().Get<GameServerData>().RecipeData;
  for (Event<>* change : {&recipeManager.OnItemAdded, &recipeManager.OnItemFinished, &recipeManager.OnItemCollected})
    change->Add<&ZoneActionSpotMachineView::UpdateUI>(*this);
}

// A rig has a bundle of its name. Without it the machine isn't seen, and does nothing but be tapped.
void ZoneActionSpotMachineView::LoadRig(SkeletonView& view, const std::string& name) {
  // Counted before the request, so that UpdateUI holds back until the answer. With two rigs the
  // count goes 2, 1, 0, and only the second arrival lets ShowState run.
  ++_rigsLoading;
  Figure::Load(*_assetBundleManager, name, name + "_SkeletonData",
               {*this, [this, &view, name](std::shared_ptr<const Figure> figure) {
                  if (!figure) return Log::Error("Unable to load the rig " + name);
                  view.SetFigure(std::move(figure));
                  --_rigsLoading;
                  UpdateUI();
                }});
}

void ZoneActionSpotMachineView::SetZoneActionSpot(const ZoneActionSpot& spot, Callback<> onComplete) {
  Place(spot);
  UpdateText("");
  // No sprite is fetched here as in the base class, so the caller hears at once and doesn't wait
  // for the rig.
  onComplete();
}

void ZoneActionSpotMachineView::OnStart() {
  UpdateAttention();
  Start(WaitForRecipes());
}

Task ZoneActionSpotMachineView::WaitForRecipes() {
  if (!_recipeManager->SetupComplete()) co_await Until([this] { return _recipeManager->SetupComplete(); });
  UpdateUI();
}

void ZoneActionSpotMachineView::UpdateUI() {
  if (_rigsLoading == 0 && _recipeManager->SetupComplete()) ShowState();
}

bool ZoneActionSpotMachineView::AnythingToClaim() const { return _recipeManager->AnyItemsAwaitingCollection(); }

void ZoneActionSpotMachineView::UpdateAttention() {
  // The HUD button must be active in either case; finished items or the subclass's own wish then
  // decide.
  ShowAttention(_buttonManager->IsButtonActive(_associatedButton) && (AnythingToClaim() || WantsAttention()));
  AttentionSprite->Picture = AnythingToClaim() ? NotifyAttention : NormalAttention;
}

// Takes the items by value because the task outlives the call. Each gets a copy of the template
// and a second's lead over the next, so three items take four seconds with the last pause.
Task ZoneActionSpotMachineView::FlyOut(std::vector<InventoryItem> items) {
  for (const InventoryItem& item : items) {
    _collectAnimation.Copy(*_collectAnimations).Get<CollectAnimationView>()->SetElements(item);
    co_await Seconds(1);
  }
  co_await Seconds(1);
  // EndCollecting clears the collecting pose first; UpdateUI then shows what the queue holds by
  // now, which may be new work.
  if (_rigsLoading == 0) EndCollecting();
  UpdateUI();
}

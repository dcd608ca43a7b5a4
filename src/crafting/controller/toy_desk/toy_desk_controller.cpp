/*
 * Loads the desk's window and keeps one panel controller at a time, starting with the upgrade
 * panel. Asking for a panel makes a new controller, which SwitchTo puts in place of the former one
 * before it receives its view. The repair panel gets a reference to this desk and asks it whether
 * the materials are there.
 */
#include "crafting/controller/toy_desk/toy_desk_controller.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "content/rows/items/recipe.h"
#include "crafting/controller/toy_desk/toy_desk_repair_controller.h"
#include "crafting/controller/toy_desk/toy_desk_upgrade_controller.h"
#include "engine/core/log/log.h"
#include "ui/hud/input_controller.h"
#include "ui/scenes/i_scene_loader.h"

ToyDeskController::ToyDeskController(Container& container)
    : _container(container), _inventory(container.Get<GameServerData>().Inventory) {}

void ToyDeskController::SetupViews() {
  _container.Get<ISceneLoader>().LoadUIAsync<IToyDeskView>(
      UIScene::ToyDeskUI, "ToyDeskUI", {*this, [this](Handle<IToyDeskView> view) { OnViewLoaded(view); }}, true);
}

void ToyDeskController::CleanupViews() {
  // The exchange empties _toyDeskView in the same step as the view is handed over, so no handle to
  // the unloaded window stays behind.
  _container.Get<ISceneLoader>().UnloadUIAsync(UIScene::ToyDeskUI, std::exchange(_toyDeskView, {}));
}

void ToyDeskController::OnViewLoaded(Handle<IToyDeskView> view) {
  // Without a view nothing is wired, and OnLoadingComplete is not raised.
  if (!view) return;
  Log::Plain("ToyDesk View loaded");
  _toyDeskView = view;
  view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  view->OnShowRepairRequested.Add<&ToyDeskController::HandleShowRepairRequested>(*this);
  view->OnShowUpgradeRequested.Add<&ToyDeskController::HandleShowUpgradeRequested>(*this);
  view->OnWorkshopRequested.Add<&ToyDeskController::HandleOnWorkshopRequested>(*this);
  view->OnShowChewRequested.Add<&ToyDeskController::HandleOnChewsRequested>(*this);
  view->OnShowBallsRequested.Add<&ToyDeskController::HandleOnBallsRequested>(*this);
  view->OnShowSqueaksRequested.Add<&ToyDeskController::HandleOnSqueakRequested>(*this);
  view->OnShowRagsRequested.Add<&ToyDeskController::HandleOnRagRequested>(*this);
  view->OnShowTumblersRequested.Add<&ToyDeskController::HandleOnTumblerRequested>(*this);
  // A panel is in place before OnLoadingComplete tells its listeners that the desk is ready.
  HandleShowUpgradeRequested();
  OnLoadingComplete();
}

void ToyDeskController::HandleShowRepairRequested() {
  const auto repair = _container.Make<ToyDeskRepairController>(*this);
  // SwitchTo gets a copy of the pointer, so the local one can still be used for the view and the
  // event below.
  SwitchTo(repair);
  repair->RegisterView(_toyDeskView->GetRepairView());
  repair->OnRepairRequested.Add(*this, [] { Log::Plain("Play repair animation"); });
}

void ToyDeskController::HandleShowUpgradeRequested() {
  const auto upgrade = _container.Make<ToyDeskUpgradeController>();
  SwitchTo(upgrade);
  upgrade->RegisterView(_toyDeskView->GetUpgradeView());
  upgrade->OnUpgradeRequested.Add(*this, [] { Log::Plain("Play upgrade animation"); });
}

void ToyDeskController::SwitchTo(std::shared_ptr<ControllerBase> panel) {
  // The former panel is destroyed first, which lets it clean up its view; on the first call there
  // is none.
  if (_panelController) _panelController->Destroy();
  _panelController = std::move(panel);
  InitialiseChildController(*_panelController);
}

void ToyDeskController::HandleOnWorkshopRequested() {
  _container.Get<InputController>().TriggerButton(ButtonIDs::WORKSHOP);
  OnCloseRequested();
}

// Having exactly enough counts: three in stock meet a need of three, two do not. A recipe without
// ingredients passes.
bool ToyDeskController::HasMaterials(const Recipe& recipe) const {
  return std::ranges::all_of(recipe.Ingredients, [this](const RecipeIngredient& ingredient) {
    return _inventory.GetItemCount(ingredient.DogItemID) >= ingredient.ItemCount;
  });
}

// Taking is adding a negative count, so a need of three adds minus three. The stock is not checked
// here, so ask HasMaterials first.
void ToyDeskController::RemoveMaterials(const Recipe& recipe) {
  for (const RecipeIngredient& ingredient : recipe.Ingredients)
    _inventory.AddItem(ingredient.DogItemID, -ingredient.ItemCount);
}

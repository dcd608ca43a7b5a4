/*
 * Shows the brought items in the drawer's view, stripped of tabs, quantities and close button, and
 * lets the carrier drag them out. The item list is fixed at construction; the cells are built once
 * the view has loaded, after the carrier is attached. OnLoadingComplete is raised when the cells
 * and their guidance targets exist.
 */
#include "livestream/controller/play/live_stream_inventory_controller.h"

#include "dogs/view/interfaces/i_dog_inventory_ui_view.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "ui/scenes/i_scene_loader.h"

namespace {
constexpr float DragItemDistDifference = 1;  // the clock runs: an item comes out at the first move upwards
}

LiveStreamInventoryController::LiveStreamInventoryController(Container& container, std::vector<InventoryItem> items)
    : _sceneLoader(container.Get<ISceneLoader>()),
      _items(std::move(items)),
      _carrier(container, DragItemDistDifference) {}

// Counts from zero in the order of _items: the first cell is LS_INV_0.
std::string LiveStreamInventoryController::GuidanceTargetOf(int32_t index) { return Format("LS_INV_{0}", {index}); }

void LiveStreamInventoryController::SetupViews() {
  _sceneLoader.LoadUIAsync<IDogInventoryUIView>(
      UIScene::DogInventoryUI, "DogInventoryUI",
      {*this, [this](Handle<IDogInventoryUIView> view) { HandleViewLoaded(view); }}, false);
}

void LiveStreamInventoryController::HandleViewLoaded(Handle<IDogInventoryUIView> view) {
  _view = view;
  view->OnCloseRequested.Add<&LiveStreamInventoryController::RequestClose>(*this);
  view->HideCloseButton();
  view->HideTabs();
  view->HideGuidance();
  view->HideQuantities();
  _carrier.Attach(view);
  CreateItems();
}

void LiveStreamInventoryController::CreateItems() {
  _view->ClearItems();
  for (int32_t i = 0; i < std::ssize(_items); ++i) {
    const Handle<IInventoryItemView> cell = _view->CreateItemView(_items[i]);
    Log::Plain(Format("itemView = {0}", {_items[i].ToString()}));
    cell->GetGuidanceTarget()->OverrideID(GuidanceTargetOf(i)).Register();
  }
  _view->HideGoLinks();
  OnLoadingComplete();
}

void LiveStreamInventoryController::DelayDestroy() {
  // The view stays loaded until CleanupViews; before it has loaded there is nothing to slide.
  if (_view) _view->PlayMoveOut();
}

void LiveStreamInventoryController::CleanupViews() {
  // The carrier is attached to this view, so it is cancelled before the view is given up.
  _carrier.Cancel();
  _sceneLoader.UnloadUIAsync(UIScene::DogInventoryUI, std::exchange(_view, nullptr));
}

/*
 * Runs the screen where toys and treats are chosen before a stream. SetParams must come before any
 * choice, since it sizes the two slot lists from the stream's config; SetupViews then loads the
 * screen and HandleViewLoaded connects it. Selecting a slot opens a picker as a child controller,
 * and its choices return through HandleItemSelectRequested, which updates the lists, the picker
 * and the view.
 */
#include "livestream/controller/launch/live_stream_launch_controller.h"

#include <algorithm>

#include "livestream/controller/launch/live_stream_launch_item_select_controller.h"
#include "livestream/view/interfaces/i_live_stream_launch_ui_view.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "ui/scenes/i_scene_loader.h"

using enum DogItemTypes;

LiveStreamLaunchController::LiveStreamLaunchController(Container& container)
    : _container(container), _sceneLoader(container.Get<ISceneLoader>()) {}

void LiveStreamLaunchController::SetParams(LiveStreamRef stream) {
  _instance = std::move(stream);
  // Every slot starts as an empty item, so choices made for an earlier stream are dropped.
  _toys.assign(_instance->Config.ToySlots, {});
  _treats.assign(_instance->Config.FoodSlots, {});
}

void LiveStreamLaunchController::SetupViews() {
  _sceneLoader.LoadUIAsync<ILiveStreamLaunchUIView>(
      UIScene::LiveStreamLaunchUI, "LiveStreamLaunchUI",
      {*this, [this](Handle<ILiveStreamLaunchUIView> view) { HandleViewLoaded(view); }}, false);
}

void LiveStreamLaunchController::HandleViewLoaded(Handle<ILiveStreamLaunchUIView> view) {
  // A screen that fails to load is treated as a wish to close, and OnLoadingComplete isn't raised.
  if (!view) return OnCloseRequested();
  _view = view;
  view->OnToySelectRequested.Add(*this, [this](int32_t slot) { SetSlotAndType(Toy, slot); });
  view->OnFoodSelectRequested.Add(*this, [this](int32_t slot) { SetSlotAndType(Food, slot); });
  view->OnStartStreamingRequested.Add(*this, [this] {
    // The slots are checked at the press itself, because the view hears of their validity only
    // after a choice.
    if (CheckItemsValid()) OnStartStreamRequested();
  });
  view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  if (_instance) view->DisplayInfo(_instance);
  OnLoadingComplete();
}

void LiveStreamLaunchController::SetSlotAndType(DogItemTypes type, int32_t slot) {
  // Selecting the current slot again keeps its picker open. The fields change last, since the view
  // is given both the new and the former selection.
  if (type != _selectedType || slot != _selectedSlot) OpenPicker(type, slot);
  _view->SetSelection(type, slot, _selectedType, _selectedSlot);
  _selectedType = type;
  _selectedSlot = slot;
}

void LiveStreamLaunchController::OpenPicker(DogItemTypes type, int32_t slot) {
  if (_picker) _picker->Destroy();
  // Other with slot -1 means that nothing is selected: the old picker has been destroyed and none
  // takes its place.
  if (type == Other || slot < 0) return;
  const auto picker = _container.Get<LiveStreamLaunchItemSelectController::Factory>()();
  _picker = picker.get();
  InitialiseChildController(*picker);
  picker->OnCloseRequested.Add(*this, [this] { SetSlotAndType(Other, -1); });
  picker->SetParams(type, slot, GetRequiredQuantityForType(type), static_cast<int32_t>(SlotsOf(type).size()));
  picker->RegisterView(_view->GetItemSelectView());
  picker->OnItemSelectRequested.Add<&LiveStreamLaunchController::HandleItemSelectRequested>(*this);
  picker->OnItemDragEnd.Add<&LiveStreamLaunchController::HandleItemDragEnd>(*this);
  picker->SetItemsSelected(SlotsOf(type));
}

void LiveStreamLaunchController::HandleItemDragEnd(const InventoryItem& item, DogItemTypes type, Vector2 point) {
  // A negative index means the item was dropped outside the slots of its type, and the drop is
  // ignored.
  if (const int32_t slot = _view->GetIndexForPosition(type, point); slot >= 0)
    HandleItemSelectRequested(item, type, slot);
}

// What is chosen for the slot that holds it is taken out again.
void LiveStreamLaunchController::HandleItemSelectRequested(const InventoryItem& item, DogItemTypes type, int32_t slot) {
  std::vector<InventoryItem>& slots = SlotsOf(type);
  // Read before the replace, which empties every slot holding the item so that it is never in two.
  // From A, B, choosing A for slot 1 gives empty, A; choosing A for slot 0 gives empty, B.
  const bool wasThere = slots.at(slot) == item;
  std::ranges::replace(slots, item, InventoryItem());
  if (!wasThere) slots[slot] = item;
  _picker->SetItemsSelected(slots);
  _container.Get<InteractionEventManager>().ObserveInteraction(
      type == Toy ? InteractionIDs::LIVESTREAM_TOY_SELECTED : InteractionIDs::LIVESTREAM_TREAT_SELECTED, 1);
  if (!_view) return;  // whoever heard of it has closed the screen
  _view->DisplayItems(_toys, _treats);
  // After a drop on another slot this moves the selection there and opens a new picker for it.
  SetSlotAndType(type, slot);
  _view->SetItemsValid(CheckItemsValid());
}

bool LiveStreamLaunchController::CheckItemsValid() const {
  const auto areFilled = [this](const std::vector<InventoryItem>& slots, DogItemTypes type) {
    // With no slots of a type all_of is true, so such a stream asks for no items of it. If 5 are
    // required, a stack of 4 fails.
    return std::ranges::all_of(slots, [&](const InventoryItem& item) {
      return !item.IsEmpty() && item.Quantity >= GetRequiredQuantityForType(type);
    });
  };
  return areFilled(_treats, Food) && areFilled(_toys, Toy);
}

int32_t LiveStreamLaunchController::GetRequiredQuantityForType(DogItemTypes type) const {
  if (type == Toy) return _instance->Config.ItemsRequiredPerToySlot;
  return type == Food ? _instance->Config.ItemsRequiredPerFoodSlot : 0;
}

std::vector<InventoryItem> LiveStreamLaunchController::SelectedItems() const {
  // Treats come first, then toys, and unfilled slots are included as empty items.
  std::vector<InventoryItem> items = _treats;
  items.insert(items.end(), _toys.begin(), _toys.end());
  return items;
}

void LiveStreamLaunchController::CleanupViews() {
  // The view is forgotten as the unloading begins, which is what the null check after a selection
  // relies on.
  _sceneLoader.UnloadUIAsync(UIScene::LiveStreamLaunchUI, std::exchange(_view, nullptr));
}

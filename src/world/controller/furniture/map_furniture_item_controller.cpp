/*
 * Ties one placed piece to its view, which arrives later through a callback. Selection and
 * interactability are kept here as flags, so they can change before the view exists and are
 * applied when it comes. A tap is reported to the quests and to listeners, and pays the reward if
 * the piece is interactable at that moment.
 */
#include "world/controller/furniture/map_furniture_item_controller.h"

#include "content/tables/database_manager.h"
#include "economy/model/i_reward_manager.h"
#include "engine/core/log/log.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"

MapFurnitureItemController::MapFurnitureItemController(Container& container, std::shared_ptr<FurnitureLocation> piece)
    : _furniture(std::move(piece)),
      _furnitureItemViewFactory(container.Get<IFurnitureItemViewFactory>()),
      _databaseManager(container.Get<DatabaseManager>()),
      _rewardManager(container.Get<IRewardManager>()),
      _interactionEventManager(container.Get<InteractionEventManager>()),
      _mapManager(container.Get<MapManager>()) {}

void MapFurnitureItemController::SetupViews() {
  _furnitureItemViewFactory.Create(_furniture, {*this, [this](const auto& view) { HandleViewLoaded(view); }});
}

// A piece out of the list is selected and carried before its view is there.
void MapFurnitureItemController::HandleViewLoaded(const Handle<IFurnitureItemView>& view) {
  // Without a view the handle stays null: the other methods then skip their view calls, and
  // OnViewLoaded is never raised.
  if (!view) return Log::Error(Format("No view loaded for {0}", {Definition().ToString()}));
  _furnitureView = view;
  view->OnButtonTap.Add<&MapFurnitureItemController::HandleButtonTap>(*this);
  view->SetSelected(_selected);
  if (_selected) CheckForValidPosition();
  if (_isInteractable) ShowRow();
  OnViewLoaded(*_furniture);
}

void MapFurnitureItemController::CleanupViews() {
  if (_furnitureView) _furnitureView->DestroySelf();
}

// --- in decorate mode

void MapFurnitureItemController::SetSelected(bool isSelected) {
  _selected = isSelected;
  if (_furnitureView) _furnitureView->SetSelected(isSelected);
}

bool MapFurnitureItemController::CheckBounds(Vector2 world) const {
  // A piece whose view hasn't arrived can't be hit.
  return _furnitureView && _furnitureView->CheckWithinBounds(world);
}

MapManager::LocationValidity MapFurnitureItemController::Validity() const {
  // A rug is checked at the None level and other pieces at the Furniture level, so furniture that
  // would stop a chair needn't stop a rug.
  return _mapManager.IsValidLocation(*_furniture,
                                     Definition().IsRug() ? BlockingLevel::None : BlockingLevel::Furniture);
}

void MapFurnitureItemController::CheckForValidPosition() {
  if (_furnitureView) _furnitureView->SetSpriteBlocked(Validity() != MapManager::LocationValidity::Valid);
}

// --- taps and rewards

void MapFurnitureItemController::HandleButtonTap() {
  _interactionEventManager.ObserveInteraction(InteractionIDs::FURNITURE_TAP_ID(_furniture->FurnitureID), 1);
  OnFurnitureTapped(*this);
  if (!_isInteractable) return;
  // Switched off before the reward is given, so that another tap during the payout finds nothing
  // left to collect.
  SetInteractable(false);
  _rewardManager.GiveReward(Definition().RewardItem);
}

void MapFurnitureItemController::SetInteractable(bool isEnabled) {
  _isInteractable = isEnabled;
  // Looked up at the first enabling and kept from then on; switching off needs only the piece's
  // own row.
  if (isEnabled && !_alternateDefinition)
    _alternateDefinition = _databaseManager.FurnitureDefinitions.GetItemSynchronous(Definition().InteractableTarget);
  ShowRow();
  // Raised with each call, also when the value stays the same, and after the view has been told to
  // change.
  OnInteractableChanged(*this, isEnabled);
}

void MapFurnitureItemController::ShowRow() {
  // This one choice serves both directions: the alternate row while interactable, the piece's own
  // row otherwise.
  if (_furnitureView) _furnitureView->LoadFurniture(_isInteractable ? _alternateDefinition : _furniture->Definition);
}

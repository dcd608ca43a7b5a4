/*
 * Runs the picker from its opening to the player's choice. The factory sets the public fields and
 * then hands the controller to its parent, SetupViews creates the window and asks for the items
 * that pass the filter, and List makes a row for each. A tap on a row goes to Choose or Purchase.
 * These ways out raise OnCloseRequested, which the factory has bound to Destroy.
 */
#include "ui/items/picker/item_select_controller.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "dogs/model/dog_item_manager.h"
#include "dogs/model/dog_model.h"
#include "engine/scene/objects/object.h"
#include "shop/model/i_item_purchase_manager.h"
#include "ui/hud/input_controller.h"

void ItemSelectController::Factory::FireAndForget(Handle<Object> parentTransform, Filter predicate,
                                                  Handle<DogModel> activeDog, std::string desiredItemID,
                                                  Callback<const DogItem&> onSelect,
                                                  ControllerBase& parentController) const {
  const auto picker = _container.Make<ItemSelectController>(parentTransform, std::move(predicate), std::move(onSelect));
  picker->OnCloseRequested.Add<&ControllerBase::Destroy>(*picker);
  picker->DesiredItem = std::move(desiredItemID);
  picker->ActiveDog = std::move(activeDog);
  parentController.InitialiseChildController(*picker);
}

ItemSelectController::ItemSelectController(Container& container, Handle<Object> parentTransform, Filter predicate,
                                           Callback<const DogItem&> onSelect)
    : _container(container),
      _parentTransform(std::move(parentTransform)),
      _predicate(std::move(predicate)),
      _onSelect(std::move(onSelect)) {
  container.Get<InputController>().OnMenuOpened.Add(*this, [this](ButtonIDs) { Close(); });
}

void ItemSelectController::SetupViews() {
  // Without a parent no window is made, and CleanupViews then finds nothing to destroy.
  if (!_parentTransform) return;
  _itemSelectView = _container.Get<IItemSelectViewFactory>().Create(*_parentTransform);
  _itemSelectView->OnCloseRequested.Add<&ItemSelectController::Close>(*this);
  // This comes after the window is made because List adds its rows to that window.
  _container.Get<DogItemManager>().GetItemsWhereAsync(_predicate, {*this, [this](const auto& items) { List(items); }});
}

void ItemSelectController::List(const std::vector<const DogItem*>& items) {
  const auto isOfCategory = [this](const DogItem* item) {
    return !DesiredItem.empty() && item->Category == DesiredItem;
  };
  // Two passes put the desired category first and keep the given order within each group. With
  // "Toy" desired, Bed1, Toy1, Bed2, Toy2 become Toy1, Toy2, Bed1, Bed2. A desired item ID moves
  // nothing, as it is only compared with categories here.
  std::vector<const DogItem*> ordered;
  std::ranges::copy_if(items, std::back_inserter(ordered), isOfCategory);
  std::ranges::remove_copy_if(items, std::back_inserter(ordered), isOfCategory);
  const InventoryData& inventory = _container.Get<GameServerData>().Inventory;
  for (const DogItem* item : ordered) {
    const Handle<ISelectableItemView> row = _itemSelectView->CreateItemView(*item, inventory.GetItemCount(item->ID));
    row->OnItemSelected.Add<&ItemSelectController::Choose>(*this);
    row->OnPurchaseRequested.Add<&ItemSelectController::Purchase>(*this);
    row->SetDesired(item->ID == DesiredItem || isOfCategory(item));
  }
}

void ItemSelectController::Choose(const DogItem& item) {
  Close();
  _onSelect(item);
}

void ItemSelectController::Purchase(const DogItem& item) {
  // The item is held by reference until the answer comes, so it must outlive the purchase. A count
  // of zero closes the picker without calling _onSelect.
  const auto goOn = [this, &item](Maybe<const DogItem>, int32_t count) { count > 0 ? Choose(item) : Close(); };
  _container.Get<IItemPurchaseManager>().PurchaseMissingItem(item, 1, {*this, goOn});
}

void ItemSelectController::CleanupViews() {
  // The handle is emptied first, so a second call does nothing.
  if (const auto view = std::exchange(_itemSelectView, nullptr)) view->DestroySelf();
}

/*
 * Passes an item to the ItemRenderer and remembers it as a stack or an id, which ShowInfo later
 * hands to the popup bus. The rarity colours follow by way of OnDisplayableDataLoaded, to which
 * Initialise subscribes.
 */
#include "ui/slots/item_slot_all.h"

#include "content/rows/items/dog_item.h"
#include "ui/info/info_popup_request_bus.h"

void ItemSlotAll::Initialise(Container& container) {
  _popupHook = &container.Get<InfoPopupRequestBus>();
  _itemViewBase->OnDisplayableDataLoaded.Add<&ItemSlotAll::UpdateDisplay>(*this);
}

void ItemSlotAll::SetItemInformation(const InventoryItem& inventoryItem, Callback<> onLoadedAction) {
  // The same stack again is answered at once and draws nothing; this has to be compared before the
  // next line overwrites the old one.
  if (inventoryItem == _inventoryItem) return onLoadedAction();
  _inventoryItem = inventoryItem;
  _itemID = inventoryItem.ID;
  _itemViewBase->SetItemInformation(inventoryItem, std::move(onLoadedAction));
}

void ItemSlotAll::SetItemInformation(const std::string& itemID, Callback<> onLoadedAction) {
  // Without this, ShowInfo would still pass on the stack shown before.
  _inventoryItem = {};
  _itemID = itemID;
  _rarityDisplay->UpdateDisplay(Rarities::None);  // a currency has no row to say so
  _itemViewBase->SetItemInformation(itemID, std::move(onLoadedAction));
}

void ItemSlotAll::SetItemInformation(const DogItem& dogItem, Callback<> onLoadedAction) {
  _inventoryItem = {};
  _itemID = dogItem.ID;
  _itemViewBase->SetItemInformation(&dogItem, std::move(onLoadedAction));
}

void ItemSlotAll::ShowInfo() {
  // The gesture is ended only if a popup was really asked for and a touch is known.
  if (_popupHook->ShowInfoPopupFor(_inventoryItem, _itemID, RewardTypes::Unknown) && _recentPointerData)
    Touches::EndGesture(_recentPointerData->Finger);
}

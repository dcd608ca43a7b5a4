/*
 * Hands what the slot is given to a factory that draws it, and takes in the renderer when the
 * answer comes. The SetItemInformation overloads first tell the hold on the same object, if there
 * is one, then wrap the caller's callback with BeginRequest, and the factory gets the result to
 * call. HandleLoad decides by request number whether the new renderer replaces the old one.
 * Initialise has to run before the first item, as it fetches both factories.
 */
#include "ui/slots/item_slot.h"

#include "content/rows/items/dog_item.h"
#include "economy/model/inventory_item.h"
#include "engine/core/data/enums.h"
#include "engine/core/run/frame.h"
#include "ui/slots/factories/item_slot_factory_dog_item.h"
#include "ui/slots/item_info_press_and_hold.h"

void ItemSlot::Initialise(Container& container) {
  _itemSlotMasterFactory = &container.Get<ItemSlotMasterFactory>();
  _itemSlotFactoryDogItem = &container.Get<ItemSlotFactoryDogItem>();
}

void ItemSlot::SetItemInformation(const RewardBundleItem& item, Callback<> onLoaded, bool hideQuant) {
  Owner().Name = "ItemSlot(" + item.ToString() + ")";
  SetItemInformation(item.ItemID, item.RewardType, item.ItemCount, std::move(onLoaded), hideQuant);
}

void ItemSlot::SetItemInformation(const std::string& itemID, RewardTypes type, int32_t quant, Callback<> onLoaded,
                                  bool hideQuant) {
  if (const auto hold = GetPressAndHold()) hold->SetItem(itemID, type);
  _itemSlotMasterFactory->CreateSlot(itemID, NameOf(type), static_cast<float>(quant),
                                     BeginRequest(std::move(onLoaded), hideQuant), SpawnIn());
}

void ItemSlot::SetItemInformation(const std::string& itemID, RewardTypes type, Callback<> onLoaded, bool hideQuant) {
  SetItemInformation(itemID, type, 1, std::move(onLoaded), hideQuant);
}

void ItemSlot::SetItemInformation(const InventoryItem& inventoryItem, Callback<> onLoaded, bool hideQuant) {
  if (const auto hold = GetPressAndHold()) hold->SetItem(inventoryItem);
  // A stack goes straight to this factory, since those registered with the master take only an id
  // and a quantity.
  _itemSlotFactoryDogItem->CreateItem(inventoryItem, BeginRequest(std::move(onLoaded), hideQuant), SpawnIn());
}

void ItemSlot::SetItemInformation(const DogItem& dogItem, int32_t quant, Callback<> onLoaded, bool hideQuant) {
  if (const auto hold = GetPressAndHold()) hold->SetItem(dogItem.ID, RewardTypes::Item);
  _itemSlotFactoryDogItem->CreateItem(dogItem, quant, BeginRequest(std::move(onLoaded), hideQuant), SpawnIn());
}

void ItemSlot::SetItemInformation(const DogItem& dogItem, Callback<> onLoaded) {
  SetItemInformation(dogItem, 1, std::move(onLoaded), true);
}

// Callbacks wait in one list for the whole slot, so the first answer to any request runs those of
// all requests still open, and later answers find the list empty.
OnSlotCreated ItemSlot::BeginRequest(Callback<> onLoaded, bool hideQuant) {
  _hideQuant = hideQuant;
  if (onLoaded) _loadAction->push_back(std::move(onLoaded));
  return [slot = Handle(this), waiting = _loadAction, request = ++_lastRequest](Handle<IItemSlotRenderer> renderer) {
    if (slot) slot->HandleLoad(renderer, request);
    // The list is emptied before it is walked, so a callback that gives the slot another item adds
    // to a fresh list.
    for (const Callback<>& loaded : std::exchange(*waiting, {})) Frame::Guard(loaded);
  };
}

// Answers come in any order; one that a later request has overtaken is thrown away.
void ItemSlot::HandleLoad(const Handle<IItemSlotRenderer>& renderer, int32_t request) {
  // With requests 1 and 2 open, answer 2 coming first sets _shownRequest to 2, and answer 1 is
  // dropped because 1 < 2. In the other order 1 is shown until 2 replaces it.
  const bool isOvertaken = request < _shownRequest;
  // Either the late newcomer goes or the picture shown so far. An answer in time but without a
  // renderer clears the old picture too.
  if (const auto unwanted = isOvertaken ? renderer : _lastRenderer) unwanted->GetTransform().Destroy();
  if (isOvertaken) return;
  _shownRequest = request;
  _lastRenderer = renderer;
  if (renderer) renderer->SetQuantityDisplayed(!_forceHideQuant && !_hideQuant);
}

Handle<ItemInfoPressAndHold> ItemSlot::GetPressAndHold() const { return Owner().Get<ItemInfoPressAndHold>(); }

void ItemSlot::SetInputActive(bool active) { GetPressAndHold()->SetEnabled(active); }

// A button around the slot hears of each press once: from the hold if there is one, else from here.
bool ItemSlot::PassesTouchesOn() const {
  const auto hold = GetPressAndHold();
  return !hold || !hold->IsShown();
}

void ItemSlot::OnPress(Touch& touch) {
  if (PassesTouchesOn()) Touches::Pass(Owner().Parent(), &IPressHandler::OnPress, touch);
}

void ItemSlot::OnRelease(Touch& touch) {
  if (PassesTouchesOn()) Touches::Pass(Owner().Parent(), &IPressHandler::OnRelease, touch);
  OnItemClicked();
}

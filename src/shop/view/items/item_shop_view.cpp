/*
 * Holds what an entry needs whatever its price: ShowItem takes over an item and fills the slot and
 * name, ShowStock follows the inventory, and MakePack turns the current item into a pack to buy.
 */
#include "shop/view/items/item_shop_view.h"

#include "content/texts/shown_number.h"
#include "dogs/model/dog_item_manager.h"
#include "economy/model/inventory_manager.h"
#include "engine/core/log/log.h"

void ItemShopView::Initialise(Container& container) {
  container.Get<InventoryManager>().OnInventoryModified.Add<&ItemShopView::ShowStock>(*this);
}

void ItemShopView::ShowItem(const InventoryItem& item) {
  _item = item;
  _dogItem = GetContainer().Get<DogItemManager>().GetItem(item.ID);
  Owner().Name = item.ToString();
  // The slot gets a quantity of 1 whatever is offered; FreeItemShopView writes the offered number
  // into a label of its own.
  _itemView->SetItemInformation(item.WithQuantity(1), {}, true);
  ShowStock();
  // For an unknown item the slot and stock have already changed, and only the name keeps its
  // earlier text.
  if (!_dogItem) return Log::Error("Could not find " + item.ID);
  _itemNameText->SetKeyAndUpdate(_dogItem->ItemName);
}

void ItemShopView::ShowStock() {
  if (_invText) _invText->SetText(ShownNumber(GetContainer().Get<InventoryManager>().GetItemCount(_item)));
}

ShopPackDefinition ItemShopView::MakePack(std::string id, CurrencyType priceType, int32_t price) const {
  ShopPackDefinition pack;
  pack.ID = std::move(id);
  pack.PriceType = priceType;
  pack.NonIAPCost = price;
  pack.RewardType = RewardTypes::Item;
  pack.RewardID = _item.ID;
  pack.Count = _item.Quantity;
  return pack;
}

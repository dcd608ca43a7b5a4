#pragma once
#include "content/rows/items/dog_item.h"
#include "content/rows/items/shop_pack_definition.h"
#include "economy/model/inventory_item.h"
#include "engine/scene/drawing/label.h"
#include "ui/elements/localised_text.h"
#include "ui/slots/item_slot.h"

// What the grocery's entries share: an item's picture and name, and how many of it the player has.
class ItemShopView : public Component {
 public:
  void Initialise(Container& container) override;

 protected:
  void ShowItem(const InventoryItem& item);
  // A pack of the entry's item and quantity, for the purchase controller.
  ShopPackDefinition MakePack(std::string id, CurrencyType priceType, int32_t price) const;

  InventoryItem _item;
  Maybe<const DogItem> _dogItem;  // none for an item that the game doesn't know
  Handle<ItemSlot> _itemView;

 private:
  void ShowStock();

  Handle<LocalisedText> _itemNameText;
  Handle<Label> _invText;  // a locked entry has none
  DESCRIBE(_itemView, _itemNameText, _invText)
};

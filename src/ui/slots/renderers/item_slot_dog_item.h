#pragma once
#include "ui/items/item_renderer_dog_item.h"
#include "ui/slots/renderers/item_slot_renderer.h"

// A stack of treats, toys, ingredients or materials, with its colour, flavour and level.
class ItemSlotDogItem : public ItemSlotRenderer {
 public:
  void SetItem(const DogItem& dogItem, const InventoryItem& item);

 private:
  Handle<ItemRendererDogItem> _itemViewBase;
  Handle<Object> _levelContainer;
  Handle<Label> _levelText;
  DESCRIBE_MORE(ItemSlotRenderer, _itemViewBase, _levelContainer, _levelText)
};

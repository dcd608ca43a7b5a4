#pragma once
#include "ui/widgets/stub_factory.h"

class InventoryItem;
class ItemSlot;
struct Recipe;

// A place in the queue of the oven or of the bench: what waits there, or that it is empty.
class OvenQueueStub : public Component {
 public:
  using Factory = StubFactory<OvenQueueStub>;

  void SetElements(const InventoryItem& recipeItem, Maybe<const Recipe> data);  // no recipe: an empty place

 private:
  Handle<ItemSlot> _itemView;
  Handle<Object> _emptyText;
  DESCRIBE(_itemView, _emptyText)
};

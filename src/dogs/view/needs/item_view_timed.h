#pragma once
#include "engine/scene/drawing/image.h"
#include "ui/slots/item_slot.h"

// A food in a dog's stomach or its toy, in the needs panel: a slot that fades like a clock's face as its time passes.
class ItemViewTimed : public Component {
 public:
  void SetItemInformation(const InventoryItem& inventoryItem, Callback<> onLoadedAction = {});  // no favourite so far
  void SetTimerFrac(float fraction) { _fillImage->SetAmount(fraction); }
  void SetFavourite() { _favIcon->SetAlpha(1); }

 private:
  Handle<ItemSlot> _itemView;
  Handle<Image> _fillImage, _favIcon;
  DESCRIBE(_itemView, _fillImage, _favIcon)
};

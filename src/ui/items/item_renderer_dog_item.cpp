/*
 * Draws a stack whose dog item is already at hand, so no lookup is needed.
 */
#include "ui/items/item_renderer_dog_item.h"

void ItemRendererDogItem::SetItem(const DogItem& dogItem, const InventoryItem& item) {
  HideIcon();
  // Comes first: it clears the last flavour and sets the _dogItem that SetPropertyInfo reads.
  SetItemInformation(&dogItem);
  SetPropertyInfo(item);
}

void ItemRendererDogItem::ClearOverlays() {
  // Hidden, not destroyed, because these parts are used again.
  for (const Handle<RendererAdapter>& overlay : {_outline, _flavor})
    if (overlay) overlay->SetVisible(false);
}

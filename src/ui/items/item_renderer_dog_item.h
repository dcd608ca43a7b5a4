#pragma once
#include "ui/items/item_renderer_base.h"

// Draws dog items on parts that its template brings, and so makes no objects.
//
//   <ItemRendererDogItem _itemIcon="Icon" _outline="Icon/Outline" _flavor="Flavor" _colorPalette="items"/>
class ItemRendererDogItem : public ItemRendererBase {
 public:
  void SetItem(const DogItem& dogItem, const InventoryItem& item);

 private:
  Handle<RendererAdapter> TakeOverlay(Overlay overlay) override {
    return overlay == Overlay::Outline ? _outline : _flavor;
  }
  void ClearOverlays() override;

  Handle<RendererAdapter> _outline, _flavor;
  DESCRIBE_MORE(ItemRendererBase, _outline, _flavor)
};

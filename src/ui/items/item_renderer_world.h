#pragma once
#include "ui/items/item_renderer.h"

// An item that lies in the sanctuary, such as the toy that a dog holds. Outline and flavour stay just above it.
//
//   <worldItemIcon name="Toy" scale="0.5"/>
class ItemRendererWorld : public ItemRenderer {
 public:
  void SetSortingOrder(int32_t order);

 private:
  void OnItemSet() override { SetSortingOrder(_itemIcon->Owner().Get<SpriteView>()->Order); }
  DESCRIBE_MORE(ItemRenderer)
};

/*
 * Stacks overlays directly above their icon: order 5 for the icon gives 6, then 7.
 */
#include "ui/items/item_renderer_world.h"

void ItemRendererWorld::SetSortingOrder(int32_t order) {
  _itemIcon->Owner().Get<SpriteView>()->Order = order;
  for (const Handle<RendererAdapter>& overlay : _extraObjects) overlay->Owner().Get<SpriteView>()->Order = ++order;
}

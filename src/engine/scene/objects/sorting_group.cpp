#include "engine/scene/objects/sorting_group.h"

#include "engine/scene/objects/surroundings.h"

void SortingGroup::Surround(Surroundings& below) const {
  if (below.IsInterface) return;  // on a canvas it lies where it stands among the other elements
  below.Order.Layer = Layer.Index;
  below.Order.Order = Order;
  below.BeginGroup();
  below.Order = {SortingLayer::Default, 0, 0};
}

#pragma once
#include "engine/scene/objects/component.h"
#include "engine/scene/objects/sorting_layer.h"

// Makes a thing in the world, with all below it, count as one among its neighbours: nothing comes between its
// parts, whose own orders only hold among themselves. Images and labels need no canvas in it.
//
//   <object name="Bubble"><SortingGroup Layer="Foreground" Order="3"/> ... </object>
class SortingGroup : public Component {
 public:
  SortingLayer Layer;
  int32_t Order = 0;

  void Surround(Surroundings& below) const override;

 private:
  DESCRIBE(Layer, Order)
};

#pragma once
#include "engine/scene/objects/component.h"
#include "engine/scene/objects/sorting_layer.h"

// Lifts an element with all below it out of its canvas's order: a HUD counter above an open window, a
// button under a dog.
class OwnOrder : public Component {
 public:
  SortingLayer Layer;
  int32_t Order = 0;

  void Surround(Surroundings& below) const override;

 private:
  DESCRIBE(Layer, Order)
};

#pragma once
#include "engine/scene/objects/component.h"
#include "engine/scene/objects/sorting_layer.h"
#include "engine/scene/objects/surroundings.h"

// Its object and all below are seen and touched only through a camera that shows this layer, wherever they lie in the
// order. So the parts of a HUD can lie between the windows and yet go together:
//
//   <canvas kind="Overlay" order="300"><ShownWithLayer Layer="HUD"/>
class ShownWithLayer : public Component {
 public:
  SortingLayer Layer;

  void Surround(Surroundings& below) const override {
    if (!SortingLayers{below.Seen}.Has(Layer)) below.Alpha = 0;
  }

 private:
  DESCRIBE(Layer)
};

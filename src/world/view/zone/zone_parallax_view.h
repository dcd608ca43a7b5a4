#pragma once
#include "content/rows/world/zone_definition.h"
#include "engine/scene/objects/component.h"

// A strip of pictures behind or before a zone that moves at another speed than the zone when the camera moves:
// the far hills lag behind, the flowers in front hurry past.
class ZoneParallaxView : public Component {
 public:
  ZoneParallaxView(const ZoneDefinition& zone, const ZoneParallaxLayer& layer) : _zone(zone), _layer(layer) {}

  const ZoneParallaxLayer& ParallaxLayer() const { return _layer; }
  void SetVisible(bool isVisible);

  void Initialise(Container& container) override;

 private:
  void HandleOnViewScroll(Vector2 position, float cameraSize, float scenePercentX);

  const ZoneDefinition& _zone;
  const ZoneParallaxLayer& _layer;
};

#pragma once
#include "engine/core/data/described.h"
#include "engine/scene/objects/component.h"

// One alpha for an element and all below it. A deaf group lets touches through to what lies behind it.
class AlphaGroup : public Component {
 public:
  float Alpha = 1;
  bool IsDeaf = false;

  void SetAlpha(float alpha) { Alpha = alpha; }
  void SetDeaf(bool isDeaf) { IsDeaf = isDeaf; }
  void Surround(Surroundings& below) const override;

 private:
  DESCRIBE(Alpha, IsDeaf)
  CALLABLE(&AlphaGroup::SetAlpha, &AlphaGroup::SetDeaf)
};

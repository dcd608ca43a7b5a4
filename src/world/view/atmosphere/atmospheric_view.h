#pragma once
#include "engine/scene/objects/component.h"
#include "world/view/interfaces/i_atmospheric_view.h"

// What the seasons bring into a zone, each under a child of its name: "Autumn", "Summer", "Winter", "Spring" and
// "Halloween".
class AtmosphericView : public Component, public virtual IAtmosphericView {
 public:
  void SetSeason(Seasons season) override;
};

#pragma once
#include <vector>

#include "world/view/atmosphere/day_night_light.h"
#include "world/view/interfaces/i_lighting_view.h"

// The lamps below its object.
class LightingView : public Component, public virtual ILightingView {
 public:
  void SetLightsEnabled(bool areEnabled) override;
  void FadeToDaylightPercent(float daylight) override;
  void HandleSeasonSet(Seasons season) override;

  void OnCreate() override;

 private:
  std::vector<Handle<DayNightLight>> _lights;
};

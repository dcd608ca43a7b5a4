#pragma once
#include <vector>

#include "world/view/atmosphere/day_night_light.h"
#include "world/view/interfaces/i_lighting_view.h"

// All lamps on the screen: the zone's own below its object, and those of furniture, whichever came first.
class LightingView : public Component, public virtual ILightingView {
 public:
  void SetLightsEnabled(bool areEnabled) override;
  void FadeToDaylightPercent(float daylight) override;
  void HandleSeasonSet(Seasons season) override;

  void AddLight(DayNightLight& light);  // it is like the others at once
  static Handle<LightingView> Current();

  void OnCreate() override;

 private:
  void Tell(DayNightLight& light) const;
  void TellAll();

  std::vector<Handle<DayNightLight>> _lights;
  bool _areEnabled = false;
  float _daylight = 1;
  Seasons _season = Seasons::Undefined;
};

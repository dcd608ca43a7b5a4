#pragma once
#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/files/references.h"
#include "world/view/interfaces/i_main_light_view.h"

// The light over the whole zone: colours all that takes it, brings the sun's patches by day and darkens the
// windows by night.
class MainLightView : public Component, public virtual IMainLightView {
 public:
  void SetIntensity(float intensity) override { _intensity = intensity; }
  void ResetIntensity() override { _intensity = _defaultIntensity; }
  void FadeToDaylightPercent(float daylight) override;

  void OnCreate() override { ResetIntensity(); }
  void OnDraw(Painter& painter) override;

 private:
  Color _dayColor, _nightColor;
  Handle<AlphaGroup> _sun, _night;
  float _daylight = 1;
  float _intensity = 1, _defaultIntensity = 1;
  DESCRIBE(_defaultIntensity, _dayColor, _nightColor, _sun, _night)
};

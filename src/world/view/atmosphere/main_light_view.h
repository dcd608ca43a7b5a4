#pragma once
#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/files/references.h"
#include "world/view/interfaces/i_main_light_view.h"

// The light over the whole zone: colours all that takes it, brings the sun's patches by day and darkens the
// windows by night.
class MainLightView : public Component, public virtual IMainLightView {
 public:
  void FadeToDaylightPercent(float daylight) override;
  void OnDraw(Painter& painter) override;

 private:
  Color _dayColor, _nightColor;
  Handle<AlphaGroup> _sun, _night;
  float _daylight = 1;
  DESCRIBE(_dayColor, _nightColor, _sun, _night)
};

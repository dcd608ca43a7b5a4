#include "world/view/atmosphere/main_light_view.h"

#include "engine/scene/drawing/painter.h"

void MainLightView::FadeToDaylightPercent(float daylight) {
  _daylight = daylight;
  _sun->Alpha = daylight;
  _night->Alpha = 1 - daylight;
}

void MainLightView::OnDraw(Painter& painter) { painter.List.Light = Lerp(_nightColor, _dayColor, _daylight); }

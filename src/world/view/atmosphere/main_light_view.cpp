/*
 * Cross-fades the sun and night groups and blends the zone's light colour: at daylight 0.25 their
 * alphas are 0.25 and 0.75.
 */
#include "world/view/atmosphere/main_light_view.h"

#include "engine/scene/drawing/painter.h"

void MainLightView::FadeToDaylightPercent(float daylight) {
  _daylight = daylight;
  _sun->Alpha = daylight;
  _night->Alpha = 1 - daylight;
}

void MainLightView::OnDraw(Painter& painter) {
  const Color color = Lerp(_nightColor, _dayColor, _daylight);
  painter.List.Light = {color.r * _intensity, color.g * _intensity, color.b * _intensity, color.a};
}

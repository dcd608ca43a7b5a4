/*
 * Draws a lamp's glow from state that others push into it: LightingView sets daylight, season and
 * the enabled flag, LightSwitch the switch.
 */
#include "world/view/atmosphere/day_night_light.h"

#include <algorithm>

#include "engine/scene/drawing/painter.h"
#include "world/view/atmosphere/lighting_view.h"

// A season that is left undefined stands for any.
bool DayNightLight::IsSeason() const {
  const auto fits = [this](Seasons season) { return season == _currentSeason || season == Seasons::Undefined; };
  return _currentSeason == Seasons::Undefined || ActiveSeasons.empty() || std::ranges::any_of(ActiveSeasons, fits);
}

bool DayNightLight::IsShining() const { return _isEnabled && _isLightSwitchOn && IsSeason(); }

void DayNightLight::OnStart() {
  // Until a LightingView adds it, the lamp stays dark, as _isEnabled begins false.
  if (const auto lamps = LightingView::Current()) lamps->AddLight(*this);
}

void DayNightLight::OnDraw(Painter& painter) {
  const Color color = Lerp(_nightColor, _dayColor, _daylight);
  // A day colour with zero alpha thus puts the lamp out at full daylight.
  if (!IsShining() || color.a == 0) return;
  Brush brush = painter.MakeBrush(*this, color);
  brush.Order.Layer = Layer.Index;
  brush.Order.Order = Order;
  brush.Mode = Blend::Add;
  brush.PaintGlow(Radius);
}

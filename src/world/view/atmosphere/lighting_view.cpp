#include "world/view/atmosphere/lighting_view.h"

#include "engine/scene/objects/object.h"

void LightingView::OnCreate() { _lights = Owner().GetAllInChildren<DayNightLight>(); }

void LightingView::SetLightsEnabled(bool areEnabled) {
  for (const auto& light : _lights) light->EnableLight(areEnabled);
}
void LightingView::FadeToDaylightPercent(float daylight) {
  for (const auto& light : _lights) light->FadeToDaylightPercent(daylight);
}
void LightingView::HandleSeasonSet(Seasons season) {
  for (const auto& light : _lights) light->HandleSeasonSet(season);
}

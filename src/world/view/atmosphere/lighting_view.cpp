/*
 * Holds one lighting state for the zone and passes it to the lamps it knows. Each setter stores
 * its value before telling them, so a lamp added later gets the same state through AddLight.
 */
#include "world/view/atmosphere/lighting_view.h"

#include <algorithm>

#include "engine/scene/objects/scene.h"

Handle<LightingView> LightingView::Current() {
  const Handle<Object> object = Scenes::FindObject("LightingView");
  return object ? object->Get<LightingView>() : nullptr;
}

void LightingView::OnCreate() {
  const auto add = [this](DayNightLight& light) { AddLight(light); };
  Owner().ForEachInChildren<DayNightLight>(add);
  // Finds lamps that started before this view existed and so couldn't add themselves.
  for (const Scene* scene : Scenes::All())
    for (const Object* root : scene->Roots()) root->ForEachInChildren<DayNightLight>(add);
}

void LightingView::AddLight(DayNightLight& light) {
  // A lamp can arrive twice, from the search in OnCreate and from its own OnStart.
  if (!std::ranges::count(_lights, Handle(&light))) _lights.emplace_back(&light);
  Tell(light);
}

void LightingView::SetLightsEnabled(bool areEnabled) {
  _areEnabled = areEnabled;
  TellAll();
}

void LightingView::FadeToDaylightPercent(float daylight) {
  _daylight = daylight;
  TellAll();
}

void LightingView::HandleSeasonSet(Seasons season) {
  _season = season;
  TellAll();
}

void LightingView::TellAll() {
  // Tell needs a real lamp, so empty handles go first.
  std::erase(_lights, nullptr);
  for (const auto& light : _lights) Tell(*light);
}

void LightingView::Tell(DayNightLight& light) const {
  light.EnableLight(_areEnabled);
  light.FadeToDaylightPercent(_daylight);
  light.HandleSeasonSet(_season);
}

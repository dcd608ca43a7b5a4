#pragma once
#include <vector>

#include "engine/scene/objects/component.h"
#include "engine/scene/objects/sorting_layer.h"
#include "world/model/seasons.h"

// A lamp: a glow around its object that the daylight outshines. Wherever it lies, it joins the zone's LightingView.
class DayNightLight : public Component {
 public:
  float Radius = 0;
  SortingLayer Layer;
  int32_t Order = 0;
  std::vector<Seasons> ActiveSeasons;  // in which it may shine; none: always

  void EnableLight(bool isEnabled) { _isEnabled = isEnabled; }
  void SwitchLight(bool isLightSwitchedOn) { _isLightSwitchOn = isLightSwitchedOn; }
  void HandleSeasonSet(Seasons season) { _currentSeason = season; }
  void FadeToDaylightPercent(float dayPercent) { _daylight = dayPercent; }
  bool IsShining() const;

  void OnStart() override;
  void OnDraw(Painter& painter) override;

 private:
  bool IsSeason() const;

  Color _dayColor, _nightColor;
  float _daylight = 1;
  Seasons _currentSeason = Seasons::Undefined;
  bool _isEnabled = false, _isLightSwitchOn = true;
  DESCRIBE(_dayColor, _nightColor, Radius, Layer, Order, ActiveSeasons)
};

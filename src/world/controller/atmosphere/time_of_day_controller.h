#pragma once
#include "app/controllers/controller_base.h"
#include "app/settings/lighting_settings.h"

class AmbienceManager;
class GameLocalData;
class PerformanceController;
struct IMainLightView;

// Lets the sanctuary's day and night follow the device's clock. Without the better graphics it's always day.
class TimeOfDayController : public ControllerBase {
 public:
  explicit TimeOfDayController(Container& container);

  void OverrideLighting(LightingSettings lightingSettings) { _settings = std::move(lightingSettings); }  // for an event
  void UpdateController() override;

 protected:
  void SetupViews() override;

 private:
  void ToggleDayNightCycle(bool, bool isActive);
  float Daylight() const;
  void Show(float daylight);

  LightingSettings _settings;
  GameLocalData& _gameLocalData;
  PerformanceController& _performanceController;
  AmbienceManager& _ambienceManager;
  IMainLightView& _mainLightView;
  bool _isActive = false;
  float _lerpedPercent = 1;
};

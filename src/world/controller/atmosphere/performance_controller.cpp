/*
 * Carries two settings of GameLocalData, HighGraphics and LimitFrameRate, over to the lamps, the
 * main light and the frame rate. SetupController picks their first values from the device's memory
 * if that is still to be done, and then listens for changes. SetupViews looks up the lamps and
 * calls the same handlers by hand, since the events tell only of changes. A change of season
 * reaches the lamps through here as well, because the graphics setting decides whether they get to
 * know it.
 */
#include "world/controller/atmosphere/performance_controller.h"

#include "app/state/game_local_data.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/outside/device.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/objects/scene.h"
#include "world/controller/atmosphere/atmospheric_controller.h"
#include "world/view/interfaces/i_main_light_view.h"

PerformanceController::PerformanceController(Container& container)
    : _gameLocalData(container.Get<GameLocalData>()),
      _atmosphericController(container.Get<AtmosphericController>()),
      _mainLightView(container.Get<IMainLightView>()) {}

void PerformanceController::SetupController() {
  // The exchange clears the flag before CheckDevice saves, and the check runs before the handlers
  // are added: its values are applied by SetupViews, once the lamps have been looked up.
  if (std::exchange(_gameLocalData.ShouldCheckDeviceGraphicsCapabilities, false)) CheckDevice();
  _gameLocalData.HighGraphics.OnValueUpdated.Add<&PerformanceController::UpdateGraphicsSettings>(*this);
  _gameLocalData.LimitFrameRate.OnValueUpdated.Add<&PerformanceController::LimitFrameRate>(*this);
}

void PerformanceController::CheckDevice() {
  constexpr int32_t EnoughMegabytes = 4000;
  const int32_t memory = Device::Current().MemoryMegabytes;
  const bool isFine = memory >= EnoughMegabytes;
  Log::Plain(Format("System memory: {0} MB. {1}", {memory, isFine ? "Memory is fine" : "Memory is too low"}));
  Log::Plain(isFine ? "First time playing, HighQualityMode on" : "First time playing, HighQualityMode off");
  // Both settings follow from the one test, in opposite ways: 3000 MB turn high graphics off and
  // limit the frame rate to 30, 4000 MB are already enough for 60.
  _gameLocalData.HighGraphics = isFine;
  _gameLocalData.LimitFrameRate = !isFine;
  _gameLocalData.SaveState(false);
}

void PerformanceController::SetupViews() {
  // Without such an object the handle stays empty, which is why the lamps are tested before each
  // use.
  if (const Handle<Object> lamps = Scenes::FindObject("LightingView")) _lightingView = lamps->Get<ILightingView>();
  _atmosphericController.OnSeasonChanged.Add<&PerformanceController::HandleOnSeasonChanged>(*this);
  UpdateGraphicsSettings({}, _gameLocalData.HighGraphics);
  LimitFrameRate({}, _gameLocalData.LimitFrameRate);
}

void PerformanceController::UpdateGraphicsSettings(bool, bool isHigh) {
  SetLightingEnabled(isHigh);
  // The lamps need their season again, as HandleOnSeasonChanged picks it by the graphics setting
  // that has just changed.
  HandleOnSeasonChanged(_atmosphericController.CurrentSeason());
}

void PerformanceController::SetLightingEnabled(bool isEnabled) {
  if (_lightingView) _lightingView->SetLightsEnabled(isEnabled);
  // The main light is set even where there are no lamps. With the lamps off it gets a fixed
  // intensity of 1, with them on its own one back.
  if (isEnabled)
    _mainLightView.ResetIntensity();
  else
    _mainLightView.SetIntensity(1);
}

void PerformanceController::LimitFrameRate(bool, bool isLimited) { Display::FrameRate = isLimited ? 30 : 60; }

void PerformanceController::HandleOnSeasonChanged(Seasons season) {
  // With low graphics the lamps get Undefined in place of the season. A season that changes
  // meanwhile reaches them when high graphics come back, through UpdateGraphicsSettings.
  if (_lightingView) _lightingView->HandleSeasonSet(_gameLocalData.HighGraphics ? season : Seasons::Undefined);
}

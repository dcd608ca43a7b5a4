/*
 * Turns the time of day into a share of daylight from 0 to 1 and shows it through the ambience,
 * the main light and the lamps. UpdateController lets _lerpedPercent glide towards that share,
 * frame by frame. It runs only with high graphics, the setting for it and a lighting view;
 * otherwise the share rests at 1. ToggleDayNightCycle asks for the lighting view only at setup and
 * when HighGraphics changes, so PerformanceController must have found it before SetupViews runs
 * here.
 */
#include "world/controller/atmosphere/time_of_day_controller.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "app/audio/ambience_manager.h"
#include "app/settings/application_settings.h"
#include "app/state/game_local_data.h"
#include "engine/core/run/clock.h"
#include "engine/core/values/date_time.h"
#include "world/controller/atmosphere/performance_controller.h"
#include "world/view/interfaces/i_main_light_view.h"

TimeOfDayController::TimeOfDayController(Container& container)
    : _settings(container.Get<ApplicationSettings>().LightingSettings),
      _gameLocalData(container.Get<GameLocalData>()),
      _performanceController(container.Get<PerformanceController>()),
      _ambienceManager(container.Get<AmbienceManager>()),
      _mainLightView(container.Get<IMainLightView>()) {}

void TimeOfDayController::SetupViews() {
  _gameLocalData.HighGraphics.OnValueUpdated.Add<&TimeOfDayController::ToggleDayNightCycle>(*this);
  ToggleDayNightCycle({}, _gameLocalData.HighGraphics);
}

void TimeOfDayController::ToggleDayNightCycle(bool, bool isActive) {
  _isActive = isActive && _settings.EnableTimeOfDay && _performanceController.GetLightingView();
  // Goes to full day at once, without gliding. When the cycle is turned on later, it starts from
  // this 1 and glides to the real share.
  if (!_isActive) Show(_lerpedPercent = 1);
}

void TimeOfDayController::UpdateController() {
  if (!_isActive) return;
  // Covers a part of the remaining way equal to the frame's time: with a delta of 0.02, 1 moves to
  // 0.98 on its way to 0. Holding the delta at 1 keeps a long frame from shooting past the target.
  _lerpedPercent += (std::clamp(Daylight(), 0.f, 1.f) - _lerpedPercent) * std::clamp(Clock::Delta(), 0.f, 1.f);
  Show(_lerpedPercent);
}

// Half at six in the morning and in the evening; all of it, or none, for some seven hours around noon and midnight.
float TimeOfDayController::Daylight() const {
  const double days = DateTime::Now().TimeOfDay().TotalDays() * _settings.DayCycleSpeed;
  // Only the fraction counts, so a higher speed fits several days into one: at nine in the morning
  // with speed 4, 0.375 becomes 1.5 and then 0.5, which is noon.
  const auto part = static_cast<float>(days - std::floor(days));
  if (_settings.UseDayCycleLightingCurve) return _settings.DayCycleLightingCurve.At(part);
  const float x = part * 2 * std::numbers::pi_v<float>;
  // Swings a little past both ends, to about 1.04 and -0.04. The clamp in UpdateController cuts
  // that flat, which makes full day and full night last for hours.
  return 0.5f - 0.25f * (2 * std::cos(x) + std::sin(x) * std::sin(2 * x));
}

void TimeOfDayController::Show(float daylight) {
  _ambienceManager.SetTime(daylight);
  _mainLightView.FadeToDaylightPercent(daylight);
  if (const auto lamps = _performanceController.GetLightingView()) lamps->FadeToDaylightPercent(daylight);
}

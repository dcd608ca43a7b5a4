/*
 * Ties the enabled state of the lamp beside it to the HighGraphics setting.
 */
#include "world/view/atmosphere/light_disable_on_low_performance.h"

#include "app/state/game_local_data.h"
#include "engine/scene/objects/object.h"
#include "world/view/atmosphere/day_night_light.h"

void LightDisableOnLowPerformance::Initialise(Container& container) {
  ObservableBool& highGraphics = container.Get<GameLocalData>().HighGraphics;
  highGraphics.OnValueUpdated.Add<&LightDisableOnLowPerformance::HandleGraphicsChanged>(*this);
  // Applies the present setting at once, not just later changes.
  HandleGraphicsChanged({}, highGraphics);
}

void LightDisableOnLowPerformance::HandleGraphicsChanged(bool, bool isHigh) {
  // This is separate from EnableLight, so LightingView doesn't override it.
  Owner().Get<DayNightLight>()->SetEnabled(isHigh);
}

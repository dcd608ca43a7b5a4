/*
 * Sets two groups of lamps to opposite states through SwitchLight, leaving their season and
 * daylight untouched.
 */
#include "world/view/atmosphere/light_switch.h"

void LightSwitch::EnableLights(bool isEnabled) {
  _isEnabled = isEnabled;
  for (const auto& light : OnLights) light->SwitchLight(isEnabled);
  for (const auto& light : OffLights) light->SwitchLight(!isEnabled);
}

bool LightSwitch::ToggleLights() {
  EnableLights(!_isEnabled);
  return _isEnabled;
}

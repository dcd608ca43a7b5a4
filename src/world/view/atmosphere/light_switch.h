#pragma once
#include <vector>

#include "engine/scene/files/references.h"
#include "world/view/atmosphere/day_night_light.h"

// Lamps that are switched together; it begins switched on. A zone's spot finds it by its object's name.
//
//   <object name="DeskLampSwitch"><LightSwitch OnLights="DeskLampSwitch/Glow"/><lamp name="Glow"/></object>
class LightSwitch : public Component {
 public:
  std::vector<Handle<DayNightLight>> OnLights, OffLights;  // that shine while it is on, and while it is off

  void EnableLights(bool isEnabled);
  bool ToggleLights();  // whether it is on now

  void OnStart() override { EnableLights(true); }

 private:
  bool _isEnabled = false;
  DESCRIBE(OnLights, OffLights)
};

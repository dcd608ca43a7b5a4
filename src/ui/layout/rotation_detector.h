#pragma once
#include "engine/core/data/described.h"
#include "engine/scene/objects/component.h"
#include "ui/layout/i_rotation_detector.h"

// Looks four times a second which way the screen is turned. Lying flat says nothing about that.
class RotationDetector : public Component, public IRotationDetector {
 public:
  void OnStart() override { Start(Watch()); }

  Vector2 GetResolution() const override;
  DeviceOrientation GetOrientation() const override;

 private:
  Task Watch();

  Vector2 _resolution;
  DeviceOrientation _orientation = DeviceOrientation::Unknown;
  DESCRIBE()
};

#pragma once
#include "engine/core/run/event.h"
#include "engine/core/values/values.h"

enum class DeviceOrientation : int32_t {
  Unknown,
  Portrait,
  PortraitUpsideDown,
  LandscapeLeft,
  LandscapeRight,
  FaceUp,
  FaceDown
};

// Tells when the player has turned the phone, or changed the window.
struct IRotationDetector {
  virtual ~IRotationDetector() = default;

  Event<DeviceOrientation> OnRotationChanged;
  Event<Vector2> OnResolutionChanged;  // in pixels

  virtual Vector2 GetResolution() const = 0;
  virtual DeviceOrientation GetOrientation() const = 0;
};

/*
 * Polls the display and raises an event only when the size or the orientation differs from the
 * last one seen.
 */
#include "ui/layout/rotation_detector.h"

#include "engine/scene/drawing/display.h"

Vector2 RotationDetector::GetResolution() const {
  const Vector2Int size = Display::Size();
  return {static_cast<float>(size.x), static_cast<float>(size.y)};
}

// A square screen counts as portrait.
DeviceOrientation RotationDetector::GetOrientation() const {
  const Vector2 size = GetResolution();
  return size.x > size.y ? DeviceOrientation::LandscapeLeft : DeviceOrientation::Portrait;
}

Task RotationDetector::Watch() {
  // The size is stored beforehand and so isn't announced at first, while the orientation starts as
  // Unknown and is.
  for (_resolution = GetResolution();; co_await Seconds(0.25)) {
    if (const Vector2 now = GetResolution(); now != _resolution) {
      _resolution = now;
      OnResolutionChanged(now);
    }
    if (const DeviceOrientation now = GetOrientation(); now != _orientation) {
      _orientation = now;
      OnRotationChanged(now);
    }
  }
}

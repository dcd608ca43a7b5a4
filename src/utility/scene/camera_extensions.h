#pragma once
#include "engine/core/log/log.h"
#include "engine/scene/drawing/camera.h"

namespace CameraExtensions {

// The part of the world that a camera shows; nothing, and a warning, without one.
inline Rect OrthographicBounds(Handle<Camera> camera) {
  if (camera) return camera->View().World();
  Log::Warning("The camera is null");
  return {};
}

}  // namespace CameraExtensions

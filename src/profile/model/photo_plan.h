#pragma once
#include "engine/core/values/values.h"

// What a photo shows, and how many pixels it has:
//
//   const PhotoPlan plan = PhotoPlan::OfFrame(corner, size);     // to be rendered into plan.Pixels()
struct PhotoPlan {
  static constexpr int32_t MAX_IMAGE_SIZE = 4094;

  static PhotoPlan OfFrame(Vector2 topLeft, Vector2 size);  // two pixels to a unit
  static PhotoPlan OfZone(const Rect& bounds);              // one

  Vector2Int Pixels() const;  // ImageSize, unless a side is too long

  Vector2 CameraPosition;
  Vector2Int ImageSize;    // which gives it its shape
  float OrthographicSize;  // half the height that it shows
};

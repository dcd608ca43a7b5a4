/*
 * Works out camera, shape and pixel size of a photo from a frame or a zone.
 */
#include "profile/model/photo_plan.h"

#include <algorithm>

namespace {
Vector2Int Truncated(float width, float height) { return {static_cast<int32_t>(width), static_cast<int32_t>(height)}; }
}  // namespace

PhotoPlan PhotoPlan::OfFrame(Vector2 topLeft, Vector2 size) {
  // y points up and the corner is the top one, hence the minus. A 10 by 6 frame at (0, 0) gives
  // centre (5, -3), 20 by 12 pixels and size 3.
  return {{topLeft.x + size.x * 0.5f, topLeft.y - size.y * 0.5f}, Truncated(2 * size.x, 2 * size.y), size.y * 0.5f};
}

PhotoPlan PhotoPlan::OfZone(const Rect& bounds) {
  return {{bounds.x + bounds.width * 0.5f, bounds.y + bounds.height * 0.5f},
          Truncated(bounds.width, bounds.height),
          bounds.height * 0.5f};
}

Vector2Int PhotoPlan::Pixels() const {
  const int32_t longest = std::max(ImageSize.x, ImageSize.y);
  if (longest <= MAX_IMAGE_SIZE) return ImageSize;
  // One factor for both sides keeps the shape: 8188 by 4094 becomes 4094 by 2047.
  const float factor = static_cast<float>(MAX_IMAGE_SIZE) / static_cast<float>(longest);
  return Truncated(factor * static_cast<float>(ImageSize.x), factor * static_cast<float>(ImageSize.y));
}

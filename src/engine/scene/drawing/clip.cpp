/*
 * Hands the world bounds of its rectangle down as a clip; without a rectangle nothing changes.
 */
#include "engine/scene/drawing/clip.h"

#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/objects/surroundings.h"

void Clip::Surround(Surroundings& below) const {
  if (const RectTransform* const rect = Owner().GetRect()) below.ClipTo(rect->WorldBounds());
}

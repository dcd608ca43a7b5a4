/*
 * Narrows what lies below to its owner's rectangle, if any.
 */
#include "clip.h"

#include "rect_transform.h"
#include "surroundings.h"

void Clip::Surround(Surroundings& below) const {
  if (const RectTransform* const rect = Owner().GetRect()) below.ClipTo(rect->WorldBounds());
}

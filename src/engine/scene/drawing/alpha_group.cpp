/*
 * Nested groups multiply their alpha; one deaf group deafens all below.
 */
#include "engine/scene/drawing/alpha_group.h"

#include "engine/scene/objects/surroundings.h"

void AlphaGroup::Surround(Surroundings& below) const {
  below.Alpha *= Alpha;
  below.IsDeaf |= IsDeaf;
}

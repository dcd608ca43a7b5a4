/*
 * Multiplies alpha and passes deafness on, so nested groups combine.
 */
#include "alpha_group.h"

#include "surroundings.h"

void AlphaGroup::Surround(Surroundings& below) const {
  below.Alpha *= Alpha;
  below.IsDeaf |= IsDeaf;
}

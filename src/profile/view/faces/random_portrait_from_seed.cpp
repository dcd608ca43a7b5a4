/*
 * Draws a face chosen by a number: the caller's, or a random one at creation under AutoInit.
 */
#include "profile/view/faces/random_portrait_from_seed.h"

#include "engine/core/values/random.h"

void RandomPortraitFromSeed::OnCreate() {
  if (AutoInit) CreatePortraitFromSeed(Random::Looks().Next());
}

void RandomPortraitFromSeed::CreatePortraitFromSeed(int32_t seed) {
  Show([seed](const FaceTables& tables) { return tables.FromSeed(seed); });
}

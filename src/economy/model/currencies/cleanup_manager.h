#pragma once

// What buffs add to tidying. It isn't saved: they add it again when they are started.
struct CleanupManager {
  float RewardAmmountMultiplierBuff = 0;  // a mess that pays coins pays this share of them more
};

#pragma once

// What buffs add to the running event. It isn't saved: they add it again when they are started.
struct LTEventStatBlock {
  float PointGainMultiplier = 0;  // events pay this share more of their points and their currency
};

#pragma once
#include <cstdint>

// How a value travels from its start to its end: tweens, curves, clips and skeletons.
enum class Ease : int32_t {
  OutQuad,  // of the whole game, unless something else is asked for
  InQuad,
  InOutQuad,
  Linear,
  InCubic,
  OutCubic,
  InOutCubic,
  InBack,   // takes a run-up
  OutBack,  // overshoots
  InOutBack,
  InElastic,
  OutElastic,
  Soft,  // level at both ends
  Hold,  // jumps at the end
};

// From a share of the time, 0 to 1, to a share of the way, exactly 0 and 1 at the ends.
float Eased(Ease ease, float share);

#pragma once
#include <cstdint>

// A face for somebody who has no picture; one seed always gives the same.
struct IRandomPortrait {
  virtual ~IRandomPortrait() = default;
  virtual void CreatePortraitFromSeed(int32_t seed) = 0;
};

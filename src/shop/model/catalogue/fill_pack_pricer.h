#pragma once
#include <cstdint>

struct ShopPackDefinition;

// Prices the pack that fills the purse, by what a coin costs in the two packs of a fixed size. Shown all packs of
// coins in turn, it learns from those two and changes the third.
class FillPackPricer {
 public:
  void Update(ShopPackDefinition& pack, int32_t space);  // coins that still fit; below 0 when the purse overflows

 private:
  float RateFor(int32_t space) const;

  float _smallRate = 0, _largeRate = 0;  // gems a coin
  int32_t _smallUpTo = 0, _largeUpTo = 0;
};

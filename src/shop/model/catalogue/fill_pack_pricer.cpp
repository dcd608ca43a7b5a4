/*
 * Learns a rate from each of the two fixed packs and fills in the third from them, so those two
 * must be passed first.
 */
#include "shop/model/catalogue/fill_pack_pricer.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "content/rows/items/shop_pack_definition.h"
#include "engine/core/values/values.h"

namespace {

constexpr float BulkRebate = 0.005f;  // gems a coin

float RateOf(const ShopPackDefinition& pack) {
  return static_cast<float>(pack.NonIAPCost) / static_cast<float>(pack.Currency);
}

}  // namespace

void FillPackPricer::Update(ShopPackDefinition& pack, int32_t space) {
  if (pack.ID == "SCPACK_001") {
    _smallRate = RateOf(pack);
    _smallUpTo = pack.Currency;
  } else if (pack.ID == "SCPACK_002") {
    _largeRate = RateOf(pack);
    // At this many coins the rebated price reaches that of the fixed pack. 100 gems for 5000 coins
    // is 0.02 a coin; less 0.005, 100 / 0.015 rounds up to 6667.
    const float coins = std::ceil(static_cast<float>(pack.NonIAPCost) / (_largeRate - BulkRebate));
    _largeUpTo = std::isfinite(coins) ? ToInt(coins) : std::numeric_limits<int32_t>::min();
  } else if (pack.ID == "SCPACK_003") {
    pack.Currency = std::max(space, 0);
    // At least 1 gem while any coin fits, even if the price rounds to 0.
    pack.NonIAPCost = space < 1 ? 0 : std::max(RoundToInt(RateFor(space) * static_cast<float>(space)), 1);
  }
}

float FillPackPricer::RateFor(int32_t space) const {
  if (space <= _smallUpTo) return _smallRate;
  return space > _largeUpTo ? _largeRate - BulkRebate : _largeRate;
}

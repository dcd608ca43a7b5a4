/*
 * Stores the coupon count and reports each setting of it as a pair, before and after.
 */
#include "events/jigsaw/model/jigsaw_and_raffle_save_data.h"

#include "engine/core/values/values.h"

void JigsawAndRaffleSaveData::SetCouponsCollected(int32_t coupons) {
  const float before = EventCurrency();
  _couponsCollected = coupons;
  OnCurrencyQuantUpdated(before, EventCurrency());
}

// The floor is applied here: -2.5 becomes 0.
void JigsawAndRaffleSaveData::SetEventCurrency(float value) { SetCouponsCollected(ToInt(std::max(0.f, value))); }

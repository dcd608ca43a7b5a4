#pragma once
#include <cstdint>

#include "content/rows/items/shop_pack_definition.h"
#include "engine/core/run/event.h"
#include "engine/core/values/date_time.h"
#include "utility/observable/observable_object.h"

// What the shop knows of the bonus event, in which packs bring points. The event writes it, the shop's views read it.
class ZurudeBonusManager : public Tracked {
 public:
  ObservableBool AreBonusPointsEnabled;
  DateTime EndTime;
  Event<> OnBonusUIRequested;

  int32_t GetPointsForShopPack(Maybe<const ShopPackDefinition> pack) const {
    return pack ? pack->EventCurrencyReward : 0;
  }
  void RequestBonusUI() const { OnBonusUIRequested(); }
};

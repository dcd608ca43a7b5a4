#include "tools/drive/keeper/activities/presents.h"

#include "shop/model/shop_manager.h"

bool Presents::Do() {
  constexpr double UntilItIsFilled = 2;
  const auto pack = _visit.IsLeaving && _visit.IsLastOfDay() ? Choose() : nullptr;
  if (!pack || !_visit.IsFirstTime("buy " + pack->ID)) return false;
  if (!_visit.Tap("ShopButton") || !_visit.Tap("SpecialTab", UntilItIsFilled)) return true;
  if (_visit.Tap(pack->ID + "/BuyButton")) _visit.Tap("Window/Buttons/BuyButton");
  return true;
}

Maybe<const ShopPackDefinition> Presents::Choose() {
  const auto shop = Sight::Find<ShopManager>();
  Maybe<const ShopPackDefinition> best;
  const auto consider = [&best](const ShopPackInstance& pack, int32_t budget) {
    const bool isInReach = pack.Definition->PriceType == CurrencyType::HC && pack.RemainingCount() != 0 &&
                           pack.Definition->NonIAPCost <= budget;
    if (isInReach && (!best || pack.Definition->NonIAPCost > best->NonIAPCost)) best = pack.Definition;
  };
  for (const ShopPackInstance& outfit : shop->GetAvailablePackData(RewardTypes::Bundle, "skin"))
    consider(outfit, Visit::SpareGems());
  if (!best)
    for (const ShopPackInstance& chest : shop->GetAvailablePackData(RewardTypes::MaterialGacha, ""))
      consider(chest, Visit::SpareGems() / 2);
  return best;
}

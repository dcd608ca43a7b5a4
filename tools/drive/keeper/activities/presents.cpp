/*
 * Spends what is left over when the keeper leaves. A nearly full purse is turned into gems on any
 * visit, while outfits and chests wait for the last one of the day. The first kind with an offer
 * in reach settles the call: its result is returned even if Buy declines because that pack was
 * tried before.
 */
#include "tools/drive/keeper/activities/presents.h"

#include "shop/model/shop_manager.h"

namespace {

Maybe<const ShopPackDefinition> FindDearest(RewardTypes kind, const char* group, CurrencyType currency,
                                            int32_t budget) {
  Maybe<const ShopPackDefinition> dearest;
  for (const ShopPackInstance& offer : Sight::Find<ShopManager>()->GetAvailablePackData(kind, group)) {
    const ShopPackDefinition& pack = *offer.Definition;
    const bool isInReach = pack.PriceType == currency && offer.RemainingCount() != 0 && pack.NonIAPCost <= budget;
    // With a budget of 500, offers at 200, 450 and 600 give the one at 450. Of two at the same
    // price the first stays.
    if (isInReach && (!dearest || pack.NonIAPCost > dearest->NonIAPCost)) dearest = &pack;
  }
  return dearest;
}

// A cap of 1000 gives a limit of 900, so 901 coins count as full and 900 don't. Dividing first
// keeps the product from growing beyond the cap.
bool IsPurseFull() { return Visit::Game().Currencies.SoftCurrencyCap() / 10 * 9 < Visit::Coins(); }

}  // namespace

bool Presents::Do() {
  if (!_visit.IsLeaving) return false;
  if (IsPurseFull())
    if (const auto gems = FindDearest(RewardTypes::HC, "", CurrencyType::SC, _visit.HouseBudget()))
      return Buy(*gems, "CurrencyTab");
  if (!_visit.IsLastOfDay()) return false;
  if (const auto outfit = FindDearest(RewardTypes::Bundle, "skin", CurrencyType::HC, Visit::SpareGems()))
    return Buy(*outfit, "SpecialTab");
  const auto chest = FindDearest(RewardTypes::MaterialGacha, "", CurrencyType::HC, Visit::SpareGems() / 2);
  return chest && Buy(*chest, "SpecialTab");
}

bool Presents::Buy(const ShopPackDefinition& pack, const std::string& tab) {
  constexpr double UntilItIsFilled = 2;
  if (!_visit.IsFirstTime("buy " + pack.ID)) return false;
  if (!_visit.Tap("ShopButton") || !_visit.Tap(tab, UntilItIsFilled) || !_visit.Tap(pack.ID + "/BuyButton"))
    return true;
  // A purchase with gems takes a second tap in a window of its own, and one with coins doesn't.
  if (pack.PriceType == CurrencyType::HC) _visit.Tap("Window/Buttons/BuyButton");
  return true;
}

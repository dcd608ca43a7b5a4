/*
 * Turns a shop pack into the price text a player reads, or the text of a struck-out higher price.
 * The overloads that take an id look up the row through ShopManager and hand it to the overload
 * that takes a definition, so the rules for the text stand in one place. An id without a row gives
 * nullopt. Numbers come from NonIAPCost through ShownNumber.
 */
#include "shop/model/pack_price_localiser.h"

#include <cmath>

#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_number.h"
#include "engine/core/values/values.h"
#include "shop/model/shop_manager.h"

namespace {

bool CostsSomething(const ShopPackDefinition& pack) {
  // Any other price type reads as the text under the key FREE.
  return pack.PriceType == CurrencyType::SC || pack.PriceType == CurrencyType::HC;
}

}  // namespace

PackPriceLocaliser::PackPriceLocaliser(Container& container)
    : _localisationManager(container.Get<ILocalisationManager>()), _shopManager(container.Get<ShopManager>()) {}

Maybe<const ShopPackDefinition> PackPriceLocaliser::FindPack(std::string_view packID) const {
  return _shopManager.GetShopPack(packID);
}

std::string PackPriceLocaliser::GetLocalisedPrice(const ShopPackDefinition& definition) const {
  return CostsSomething(definition) ? ShownNumber(definition.NonIAPCost) : _localisationManager.GetString("FREE");
}

std::optional<std::string> PackPriceLocaliser::GetLocalisedPrice(std::string_view packID) const {
  if (const auto pack = FindPack(packID)) return GetLocalisedPrice(*pack);
  return std::nullopt;
}

std::optional<std::string> PackPriceLocaliser::GetUndiscountedLocalisedPrice(const ShopPackDefinition& definition,
                                                                             float discount) const {
  // Asked before the discount, so such a pack gets its text even at a discount of 1.
  if (!CostsSomething(definition)) return GetLocalisedPrice(definition);
  if (discount >= 1) return std::nullopt;
  // Rounds up to a whole price: 70 at a discount of 0.25 gives 1 / 0.75 * 70 = 93.3, shown as 94.
  // The check above keeps the divisor over zero.
  return ShownNumber(ToInt(std::ceil(1 / (1 - discount) * static_cast<float>(definition.NonIAPCost))));
}

std::optional<std::string> PackPriceLocaliser::GetUndiscountedLocalisedPrice(std::string_view packID,
                                                                             float discount) const {
  if (const auto pack = FindPack(packID)) return GetUndiscountedLocalisedPrice(*pack, discount);
  return std::nullopt;
}

#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "engine/core/run/container.h"

class ILocalisationManager;
class ShopManager;
struct ShopPackDefinition;

// A pack's price as the player reads it. An id without a row has none.
class PackPriceLocaliser {
 public:
  explicit PackPriceLocaliser(Container& container);

  std::string GetLocalisedPrice(const ShopPackDefinition& definition) const;
  std::optional<std::string> GetLocalisedPrice(std::string_view packID) const;

  // What it would cost without the discount, a fraction below 1.
  std::optional<std::string> GetUndiscountedLocalisedPrice(const ShopPackDefinition& definition, float discount) const;
  std::optional<std::string> GetUndiscountedLocalisedPrice(std::string_view packID, float discount) const;

 private:
  Maybe<const ShopPackDefinition> FindPack(std::string_view packID) const;

  ILocalisationManager& _localisationManager;
  ShopManager& _shopManager;
};

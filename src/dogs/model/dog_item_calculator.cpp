#include "dogs/model/dog_item_calculator.h"

#include "content/rows/dogs/dog_description.h"
#include "dogs/model/dog_favorites_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "economy/model/inventory_item_extensions.h"
#include "engine/core/log.h"

DogItemCalculator::DogItemCalculator(Container& container)
    : _dogItemManager(container.Get<DogItemManager>()), _favoritesManager(container.Get<DogFavoritesManager>()) {}

DogItemCalculator::Value DogItemCalculator::CalculateLPMGain(const InventoryItem& item,
                                                             const DogDescription& dog) const {
  const auto row = _dogItemManager.GetItem(item.ID);
  if (!row) return {};
  const auto own = _favoritesManager.GetFavoritesForDog(dog.ID);
  if (!own) {
    Log::Warning("Null favorites for dog " + dog.ID);
    return {row->BaselineAffection, {}};
  }

  Value value;
  float factor = 1;
  for (const auto* favorites : {&own->GetFavorites(), &_favoritesManager.SharedFavorites()})
    for (const FavoriteMapItem& favorite : *favorites) {
      const std::string property =
          InventoryItemExtensions::GetPropertyValueOrDefault(item, favorite.FavoriteKey, _dogItemManager);
      if (property.empty() || property != favorite.FavoriteValue) continue;
      factor += favorite.BonusMult;
      value.Crits.push_back(favorite);
    }
  value.LPMGain = factor * row->BaselineAffection;
  return value;
}

float DogItemCalculator::GetBaselineLPMForItem(std::string_view id) const {
  return _dogItemManager.GetItem(id)->BaselineAffection;
}

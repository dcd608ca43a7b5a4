/*
 * Works out the loyalty a minute that an item gives a dog. Both public calculations share one walk
 * over the dog's own favourites and the common ones, and differ only in what they do with each
 * match: one collects it, the other ignores it.
 */
#include "dogs/model/dog_item_calculator.h"

#include "content/rows/dogs/dog_description.h"
#include "dogs/model/dog_favorites_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "economy/model/inventory_item_extensions.h"
#include "engine/core/log/log.h"

DogItemCalculator::DogItemCalculator(Container& container)
    : _dogItemManager(container.Get<DogItemManager>()), _favoritesManager(container.Get<DogFavoritesManager>()) {}

template <class OnCrit>
float DogItemCalculator::Calculate(const InventoryItem& item, const DogDescription& dog, OnCrit onCrit) const {
  const auto row = _dogItemManager.GetItem(item.ID);
  if (!row) return 0;
  const auto own = _favoritesManager.GetFavoritesForDog(dog.ID);
  // Without a favourites entry the shared ones are skipped too, and the item is worth its bare
  // baseline.
  if (!own) {
    Log::Warning("Null favorites for dog " + dog.ID);
    return row->BaselineAffection;
  }

  float factor = 1;
  for (const auto* favorites : {&own->GetFavorites(), &_favoritesManager.SharedFavorites()})
    for (const FavoriteMapItem& favorite : *favorites) {
      const std::string property =
          InventoryItemExtensions::GetPropertyValueOrDefault(item, favorite.FavoriteKey, _dogItemManager);
      // An item without the property never matches, not even a favourite whose value is empty.
      if (property.empty() || property != favorite.FavoriteValue) continue;
      // Bonuses add up and don't multiply: a baseline of 10 with matches of 0.5 and 0.25 gives
      // 1.75 * 10 = 17.5.
      factor += favorite.BonusMult;
      onCrit(favorite);
    }
  return factor * row->BaselineAffection;
}

DogItemCalculator::Value DogItemCalculator::CalculateLPMGain(const InventoryItem& item,
                                                             const DogDescription& dog) const {
  Value value;
  value.LPMGain = Calculate(item, dog, [&value](const FavoriteMapItem& favorite) { value.Crits.push_back(favorite); });
  return value;
}

float DogItemCalculator::CalculateLPM(const InventoryItem& item, const DogDescription& dog) const {
  return Calculate(item, dog, [](const FavoriteMapItem&) {});
}

float DogItemCalculator::GetBaselineLPMForItem(std::string_view id) const {
  return _dogItemManager.GetItem(id)->BaselineAffection;
}

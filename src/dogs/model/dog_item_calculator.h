#pragma once
#include <string_view>
#include <vector>

#include "dogs/model/dog_favorites_data.h"
#include "engine/core/run/container.h"

class DogFavoritesManager;
class DogItemManager;
class InventoryItem;
struct DogDescription;

// What a treat or toy is worth to one dog: its own loyalty a minute, and more for each favourite that it matches.
//
//   const auto [gain, crits] = _dogItemCalculator.CalculateLPMGain(treat, *dog.Description);
class DogItemCalculator {
 public:
  explicit DogItemCalculator(Container& container);

  struct Value {
    float LPMGain = 0;                   // 0 for an item that the catalogue lacks
    std::vector<FavoriteMapItem> Crits;  // the dog's own favourites first, then those of all dogs
  };
  Value CalculateLPMGain(const InventoryItem& item, const DogDescription& dog) const;
  float CalculateLPM(const InventoryItem& item, const DogDescription& dog) const;  // the gain alone
  float GetBaselineLPMForItem(std::string_view id) const;                          // of one that exists

 private:
  template <class OnCrit>
  float Calculate(const InventoryItem& item, const DogDescription& dog, OnCrit onCrit) const;

  const DogItemManager& _dogItemManager;
  const DogFavoritesManager& _favoritesManager;
};

#pragma once
#include <algorithm>
#include <string_view>
#include <vector>

#include "dogs/model/dog_favorites_data.h"
#include "engine/core/run/lifetime.h"

// What the dogs like, as assets/settings/dog_favorites.json says. Nothing changes it at run time.
class DogFavoritesManager {
 public:
  const std::vector<FavoriteMapItem>& SharedFavorites() const { return _sharedFavorites; }  // of all dogs
  Maybe<const DogFavoritesData> GetFavoritesForDog(std::string_view dogID) const {
    const auto found = std::ranges::find(_dogFavorites, dogID, &DogFavoritesData::DogID);
    return found == _dogFavorites.end() ? nullptr : &*found;
  }

 private:
  std::vector<DogFavoritesData> _dogFavorites;
  std::vector<FavoriteMapItem> _sharedFavorites;
  DESCRIBE_AS("dogFavorites", _dogFavorites, "sharedFavorites", _sharedFavorites)
};

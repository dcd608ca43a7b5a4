/*
 * Searches one dog's favourites by ID or by key.
 */
#include "dogs/model/dog_favorites_data.h"

#include <algorithm>

const FavoriteMapItem& DogFavoritesData::GetFavoriteByID(std::string_view id) const {
  // Static, because the returned reference must outlive the call.
  static const FavoriteMapItem none;
  const auto found = std::ranges::find(_favorites, id, &FavoriteMapItem::FavoriteID);
  return found == _favorites.end() ? none : *found;
}

// Returns copies in their original order, empty when nothing matches.
std::vector<FavoriteMapItem> DogFavoritesData::GetFavoritesByKey(std::string_view key) const {
  std::vector<FavoriteMapItem> found = _favorites;
  std::erase_if(found, [key](const FavoriteMapItem& favorite) { return favorite.FavoriteKey != key; });
  return found;
}

#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/data/described.h"

enum class DogFavoriteDisplayType : int32_t { None, ToyShape, FoodShape, Color, Flavor };  // in the dog book

// One thing that a dog likes: the items whose property of this key has this value.
struct FavoriteMapItem {
  std::string FavoriteID;
  DogFavoriteDisplayType FavoriteDisplay = DogFavoriteDisplayType::None;
  std::string FavoriteKey;        // "flavor", "color" or "shape"
  std::string FavoriteValue;      // a flavour, a colour or a category of items
  float BonusMult = 0;            // what it adds to the item's loyalty, as a part of that
  bool YarnOnlyDiscover = false;  // no item gives it away, only a story
  DESCRIBE(FavoriteID, FavoriteDisplay, FavoriteKey, FavoriteValue, BonusMult, YarnOnlyDiscover)
};

// All that one dog likes.
class DogFavoritesData {
 public:
  const std::string& DogID() const { return _dogID; }
  const std::vector<FavoriteMapItem>& GetFavorites() const { return _favorites; }
  const FavoriteMapItem& GetFavoriteByID(std::string_view id) const;  // one without an ID when there is none
  std::vector<FavoriteMapItem> GetFavoritesByKey(std::string_view key) const;

 private:
  std::string _dogID;
  std::vector<FavoriteMapItem> _favorites;
  DESCRIBE(_dogID, _favorites)
};

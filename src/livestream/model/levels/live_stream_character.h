#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "content/tables/property_dictionary.h"
#include "livestream/model/levels/live_stream_action_type.h"

class DogItemManager;
class InventoryItem;

// Somebody who watches the streams and has wishes.
//
//   _bundles.GetSpriteFromAtlasIntoImage(viewer.ProfilePicBundle, viewer.ProfilePicAtlas, viewer.ProfilePic, *_image);
struct LiveStreamCharacter {
  static constexpr std::string_view ProfilePicBundle = "yarnsprites", ProfilePicAtlas = "portraits";

  PropertyDictionary FavoriteFoodProperties, FavoriteToyProperties;  // "shape", "flavor", "color"
  std::string FavoriteDog;
  std::string ProfilePic;

  const PropertyDictionary& TypeToPropDict(LiveStreamActionType action) const;  // empty but for treats and toys
  // The share of the favourites of its kind that an item has, from 0 to 1.
  float EvaluateFavorite(const InventoryItem& item, const DogItemManager& itemManager) const;
};

using LiveStreamCharacterRef = std::shared_ptr<const LiveStreamCharacter>;

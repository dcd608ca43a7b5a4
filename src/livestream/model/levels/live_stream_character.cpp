/*
 * Matches a viewer's favourites against actions and items. Treats and toys each have their own set
 * of properties.
 */
#include "livestream/model/levels/live_stream_character.h"

#include "dogs/model/dog_item_manager.h"
#include "economy/model/inventory_item_extensions.h"

const PropertyDictionary& LiveStreamCharacter::TypeToPropDict(LiveStreamActionType action) const {
  // Static, because a reference to it is returned and must outlive the call; Pat and Any get it.
  static const PropertyDictionary none;
  if (action == LiveStreamActionType::Feed) return FavoriteFoodProperties;
  return action == LiveStreamActionType::Toy ? FavoriteToyProperties : none;
}

float LiveStreamCharacter::EvaluateFavorite(const InventoryItem& item, const DogItemManager& itemManager) const {
  const auto row = itemManager.GetItem(item.ID);
  if (!row || (row->ItemType != DogItemTypes::Food && row->ItemType != DogItemTypes::Toy)) return 0;
  const auto& favorites = row->ItemType == DogItemTypes::Food ? FavoriteFoodProperties : FavoriteToyProperties;
  // Keeps the division below from dividing by zero. One match out of two favourites gives 0.5.
  if (favorites.Count() == 0) return 0;
  return static_cast<float>(InventoryItemExtensions::CountMatchPropsToItem(item, favorites, itemManager)) /
         static_cast<float>(favorites.Count());
}

/*
 * Turns the type text of a category row into its enum value. Unlike DogItem's own loading, it
 * makes no exception for empty text when it warns.
 */
#include "content/rows/items/dog_item_category.h"

#include "engine/core/data/enums.h"
#include "engine/core/log/log.h"

void DogItemCategory::AfterLoad() {
  const auto type = ParseEnum<DogItemTypes>(_itemTypeString);
  if (!type)
    Log::Warning("Invalid ItemTypeString value in DogItem record: " + ItemName + "-" + _itemTypeString +
                 ". Defaulting to 'Other'");
  ItemType = type.value_or(DogItemTypes::Other);
}

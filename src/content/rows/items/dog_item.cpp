/*
 * Finishes a loaded item row by turning its type, rarity and colour columns into typed values, and
 * answers questions about its outline and properties.
 */
#include "content/rows/items/dog_item.h"

#include "content/rows/enum_column.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"

// A name made of blanks alone counts as no outline.
bool DogItem::HasOutlineSprite() const { return !Trim(OutlineSpriteName).empty(); }

std::string DogItem::GetPropertyValueOrDefault(std::string_view key, std::string_view fallback) const {
  const auto value = DefaultProperties.TryGetValue(key);
  // The fallback is for a missing key only; a value stored as empty text is returned empty.
  return value ? *value : std::string(fallback);
}

void DogItem::AfterLoad() {
  ItemType = ReadEnumColumn(_itemTypeString, DogItemTypes::Other, [this] {
    Log::Warning("Invalid ItemTypeString value in DogItem record: " + ItemName + "-" + _itemTypeString +
                 ". Defaulting to 'Other'");
  });
  Rarity = ReadEnumColumn(_rarityString, Rarities::None, [this] {
    Log::Warning("Invalid _rarityString value in DogItem record: " + ItemName + "-" + _rarityString +
                 ". Defaulting to 'None'");
  });
  const std::vector<float>& rgba = _defaultColor;
  // Exactly four numbers make a colour; a list of another length, or none, gives the default
  // Color.
  DefaultColor = rgba.size() == 4 ? Color{rgba[0], rgba[1], rgba[2], rgba[3]} : Color{};
}

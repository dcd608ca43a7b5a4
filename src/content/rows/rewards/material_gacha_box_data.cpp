/*
 * Turns the rarity texts of gacha boxes and of rarity weights into enum values, with None for text
 * that can't be read.
 */
#include "content/rows/rewards/material_gacha_box_data.h"

#include "content/rows/enum_column.h"
#include "engine/core/log/log.h"

void RarityWeights::AfterLoad() {
  const auto rarity = ParseEnum<Rarities>(_rarityString);
  // Empty text is reported here too, whereas the box below goes through ReadEnumColumn, which
  // accepts it silently.
  if (!rarity) Log::Error("Failed to parse rarity string " + _rarityString + " while deserializing RarityWeights");
  Rarity = rarity.value_or(Rarities::None);
}

void MaterialGachaBoxData::AfterLoad() {
  Rarity = ReadEnumColumn(_rarityString, Rarities::None, [this] {
    Log::Warning("Invalid _rarityString value in DogItem record: " + ID + "-" + _rarityString +
                 ". Defaulting to 'None'");
  });
}

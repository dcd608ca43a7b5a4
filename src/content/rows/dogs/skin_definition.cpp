/*
 * Turns the rarity text of a loaded skin row into its enum value; empty text gives None without a
 * log entry.
 */
#include "content/rows/dogs/skin_definition.h"

#include "content/rows/enum_column.h"
#include "engine/core/log/log.h"

void SkinDefinition::AfterLoad() {
  _rarity = ReadEnumColumn(_rarityString, Rarities::None, [this] {
    Log::Error("Error parsing Rarity " + _rarityString + " while deserializing SkinDefinition " + ToString());
  });
}

/*
 * Turns a loaded recipe's rarity text into its enum value; empty text gives None without a
 * warning.
 */
#include "content/rows/items/recipe.h"

#include "content/rows/enum_column.h"
#include "engine/core/log/log.h"

void Recipe::AfterLoad() {
  Rarity = ReadEnumColumn(_rarityString, Rarities::None,
                          [this] { Log::Warning("Invalid rarity in recipe " + ID + ": " + _rarityString); });
}

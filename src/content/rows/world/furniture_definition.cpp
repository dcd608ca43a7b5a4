/*
 * Derives the enum fields of a furniture row from its text columns once they are loaded.
 */
#include "content/rows/world/furniture_definition.h"

#include "content/rows/enum_column.h"
#include "engine/core/log/log.h"

void FurnitureDefinition::AfterLoad() {
  FurnitureType = ReadEnumColumn(Type, FurnitureTypes::Misc, [this] {
    Log::Error("Error parsing FurnitureType " + Type + " while deserializing FurnitureDefinition " + ToString());
  });
  Rarity = ReadEnumColumn(_rarityString, Rarities::None, [this] {
    Log::Error("Error parsing Rarity " + _rarityString + " while deserializing FurnitureDefinition " + ToString());
  });
  // The list is a stored column too, so it is emptied before being rebuilt from the names. Names
  // that don't parse are dropped without a log entry.
  AllowedIdleAnimations.clear();
  for (const std::string& name : _allowedIdleAnimationStrings)
    if (const auto animation = ParseEnum<DogAnimations>(name)) AllowedIdleAnimations.push_back(*animation);
}

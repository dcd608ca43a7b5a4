/*
 * Turns the type text of a loaded row into PartType, with Head as the fallback value.
 */
#include "content/rows/avatar_part.h"

#include "content/rows/enum_column.h"
#include "engine/core/log/log.h"

void AvatarPart::AfterLoad() {
  PartType = ReadEnumColumn(Type, AvatarPartTypes::Head, [this] {
    Log::Error("Error parsing AvatarPart " + Type + " while deserializing AvatarPart " + ToString());
  });
}

/*
 * Reads the flags of an id's kind from their text; text that doesn't parse is logged and leaves no
 * flag set.
 */
#include "content/rows/id_to_type.h"

#include "engine/core/data/enums.h"
#include "engine/core/log/log.h"

void IDToType::AfterLoad() {
  const auto type = ParseEnum<::IDType>(_idTypeString);
  if (!type) Log::Warning("Invalid idTypeString value in ID to type record: " + ID + "-" + _idTypeString + ".");
  IDType = type.value_or(::IDType{});
}

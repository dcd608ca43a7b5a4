/*
 * Turns the colour text of a loaded row into PartColor, logging a text that is no colour.
 */
#include "content/rows/avatar_color.h"

#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"

void AvatarColor::AfterLoad() {
  try {
    PartColor = Color::FromHex(HexColor);
  } catch (const InvalidDataError& error) {
    PartColor = {};
    Log::Warning(ToString() + ": " + error.what());
  }
}

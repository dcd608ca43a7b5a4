#include "content/rows/avatar_color.h"

#include "engine/core/errors.h"
#include "engine/core/log.h"

void AvatarColor::AfterLoad() {
  try {
    PartColor = Color::FromHex(HexColor);
  } catch (const InvalidDataError& error) {
    PartColor = {};
    Log::Warning(ToString() + ": " + error.what());
  }
}

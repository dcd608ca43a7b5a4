#pragma once
#include <string>

#include "content/tables/database_record.h"
#include "engine/core/values/values.h"

// A colour for the parts of the player's portrait that share its category.
struct AvatarColor : DatabaseRecord {
  std::string HexColor, ColorCategory;
  Color PartColor;  // what HexColor says; white when that is no colour

  void AfterLoad();
  std::string ToString() const { return "AvatarColor(" + ID + ")"; }
  DESCRIBE_MORE(DatabaseRecord, HexColor, ColorCategory)
};

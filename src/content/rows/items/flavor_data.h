#pragma once
#include <string>

#include "content/tables/database_record.h"

// The picture that a flavour puts on a baked treat.
struct FlavorData : DatabaseRecord {
  std::string SpriteName, SpriteBundle;
  DESCRIBE_MORE(DatabaseRecord, SpriteName, SpriteBundle)
};

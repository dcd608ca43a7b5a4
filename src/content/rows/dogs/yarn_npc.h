#pragma once
#include <string>

#include "content/tables/database_record.h"
#include "engine/core/values/values.h"

// A person in one mood, as stories show them: a body and the face on top of it.
struct YarnNPC : DatabaseRecord {
  std::string BundleID;
  std::string BodySpriteID;
  Vector2 BodyOffset, BodyScale;
  std::string FaceSpriteID;
  Vector2 FaceOffset;
  DESCRIBE_MORE(DatabaseRecord, BundleID, BodySpriteID, BodyOffset, BodyScale, FaceSpriteID, FaceOffset)
};

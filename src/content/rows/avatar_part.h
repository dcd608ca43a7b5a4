#pragma once
#include <cstdint>
#include <string>

#include "content/tables/database_record.h"

enum class AvatarPartTypes : int32_t { Head, Hair, Eyes, Nose, Mouth, Accessory, Eyebrows, Body };

// One picture of which the player's portrait is put together.
struct AvatarPart : DatabaseRecord {
  std::string LinkedSprite;  // shown behind the head together with this one
  std::string Type;
  std::string ColorCategory;  // the colours that may tint it
  AvatarPartTypes PartType = AvatarPartTypes::Head;

  void AfterLoad();
  std::string ToString() const { return "AvatarPart(" + ID + ")"; }
  DESCRIBE_MORE(DatabaseRecord, LinkedSprite, Type, ColorCategory)
};

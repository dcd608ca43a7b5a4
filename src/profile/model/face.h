#pragma once
#include <cstdint>
#include <vector>

#include "content/rows/avatar_color.h"
#include "content/rows/avatar_part.h"
#include "engine/core/run/callback.h"
#include "utility/serializable/serializable_dictionary.h"

class DatabaseManager;

// A face is one part of each type that has any, each with its colour or none.
struct FacePart {
  const AvatarPart* Part;
  Maybe<const AvatarColor> Color;
};
using Face = std::vector<FacePart>;

// The two tables of which faces are made, once they are loaded:
//
//   FaceTables::Load(database, {*this, [this](const FaceTables& tables) { Show(tables.FromSeed(7)); }});
class FaceTables {
 public:
  static void Load(DatabaseManager& database, Callback<const FaceTables&> onLoaded);

  // In the order of their tables. A part without a category has no colours.
  std::vector<const AvatarPart*> PartsOf(AvatarPartTypes type) const;
  std::vector<const AvatarColor*> ColorsOf(const AvatarPart& part) const;

  // An unknown part gives way to the first of its type, an unknown colour to none.
  Face FromAvatar(const SerializableStringDictionary& avatar, const SerializableStringDictionary& colors) const;
  Face FromSeed(int32_t seed) const;

 private:
  explicit FaceTables(DatabaseManager& database) : _database(&database) {}
  DatabaseManager* _database;
};

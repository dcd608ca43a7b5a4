/*
 * Builds faces from the tables of avatar parts and colours, either from saved choices or from a
 * seed. A FaceTables is made in Load alone, once both tables are there, because the later methods
 * read them synchronously. FromSeed filters the tables through PartsOf and ColorsOf and lets one
 * PortraitGenerator draw from the rows; FromAvatar looks rows up by key and needs PartsOf just for
 * its fallback.
 */
#include "profile/model/face.h"

#include "content/tables/database_manager.h"
#include "engine/core/data/enums.h"
#include "profile/model/portrait_generator.h"

namespace {

// Where there are no rows nothing is drawn.
template <class Row>
const Row* Draw(PortraitGenerator& generator, const std::vector<const Row*>& rows) {
  // The upper end is never drawn, so the size itself is the right bound. An empty list takes no
  // number from the generator.
  return rows.empty() ? nullptr : rows.at(generator.RandomRange(0, static_cast<int32_t>(rows.size())));
}

}  // namespace

void FaceTables::Load(DatabaseManager& database, Callback<const FaceTables&> onLoaded) {
  WhenLoaded({&database.AvatarParts, &database.AvatarColors},
             [&database, onLoaded] { onLoaded(FaceTables(database)); });
}

std::vector<const AvatarPart*> FaceTables::PartsOf(AvatarPartTypes type) const {
  auto parts = _database->AvatarParts.GetAllItemsSynchronous();
  std::erase_if(parts, [type](const AvatarPart* part) { return part->PartType != type; });
  return parts;
}

std::vector<const AvatarColor*> FaceTables::ColorsOf(const AvatarPart& part) const {
  // Without this, a part with no category would match the colours that have none either.
  if (part.ColorCategory.empty()) return {};
  auto colors = _database->AvatarColors.GetAllItemsSynchronous();
  std::erase_if(colors, [&part](const AvatarColor* color) { return color->ColorCategory != part.ColorCategory; });
  return colors;
}

Face FaceTables::FromAvatar(const SerializableStringDictionary& avatar,
                            const SerializableStringDictionary& colors) const {
  Face face;
  for (const AvatarPartTypes type : AllValues<AvatarPartTypes>()) {
    const AvatarPart* part =
        _database->AvatarParts.GetItemSynchronous(avatar.GetValue(NameOf(type)).value_or("")).Get();
    if (!part) {
      const auto parts = PartsOf(type);
      if (parts.empty()) continue;
      part = parts.front();
    }
    // The colour is looked up by the Type of the part finally chosen, which may be the fallback.
    face.push_back({part, _database->AvatarColors.GetItemSynchronous(colors.GetValue(part->Type).value_or(""))});
  }
  return face;
}

Face FaceTables::FromSeed(int32_t seed) const {
  using enum AvatarPartTypes;
  PortraitGenerator generator(seed);
  Face face;
  // The order belongs to the result: a part takes one number and its colour the next, if it has
  // any. Reordering the types, or the rows of a table, gives the same seed another face.
  for (const AvatarPartTypes type : {Accessory, Eyebrows, Eyes, Hair, Head, Mouth, Nose, Body})
    if (const AvatarPart* part = Draw(generator, PartsOf(type)))
      face.push_back({part, Draw(generator, ColorsOf(*part))});
  return face;
}

/*
 * Holds an outfit as a table row that slots and reward views can show through IDisplayableData.
 * The described columns are read first; AfterLoad then derives the rarity from its text.
 */
#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "content/rows/i_displayable_data.h"
#include "content/tables/database_record.h"

// An outfit of one dog. Its ID is the dog's, "|" and the skin's.
struct SkinDefinition : DatabaseRecord, IDisplayableData {
  static constexpr std::string_view SlotPrefabID = "DogSkinSlot";

  std::string DogID;
  std::string SpriteNameLocked;
  std::string GetnUse;
  std::string Description;
  int32_t LSScore = 0;  // what it adds to a live stream

  // "rex|red" gives "red". In an ID without "|", find returns npos, npos + 1 wraps to 0, and the
  // whole ID comes back.
  std::string SkinID() const { return ID.substr(ID.find('|') + 1); }

  std::string GetID() const override { return ID; }
  std::string GetNameID() const override { return _name; }
  std::string GetIconName() const override { return _spriteName; }
  std::string GetIconBundle() const override { return _spriteBundle; }
  RewardTypes RewardType() const override { return RewardTypes::DogSkin; }
  Rarities GetRarity() const override { return _rarity; }

  void AfterLoad();
  std::string ToString() const { return "SkinDefinition(" + ID + ")"; }

 private:
  std::string _name, _spriteBundle, _spriteName, _rarityString;
  // AfterLoad sets this from _rarityString, so a value read from the "Rarity" column alone does
  // not last.
  Rarities _rarity = Rarities::None;
  DESCRIBE_MORE_AS(DatabaseRecord, "name", _name, "spriteBundle", _spriteBundle, "spriteName", _spriteName,
                   "spriteNameLocked", SpriteNameLocked, "GetnUse", GetnUse, "Rarity", _rarity, "LSScore", LSScore,
                   "Description", Description, "dogID", DogID, "_rarityString", _rarityString)
};

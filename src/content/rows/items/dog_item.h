#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "content/rows/i_displayable_data.h"
#include "content/tables/database_record.h"
#include "content/tables/property_dictionary.h"
#include "engine/core/run/callback.h"
#include "engine/core/values/values.h"

class DatabaseManager;
class GameServerData;

enum class DogItemTypes : int32_t { Food, Toy, Ingredient, Material, Flavor, Color, Other };

// A treat, toy, ingredient, material, flavour or colour.
struct DogItem : DatabaseRecord, IDisplayableData {
  static constexpr std::string_view SlotDisplayBundleID = "dogitems", SlotDisplayPrefab = "ItemSlotDogItem",
                                    NewItemAudioEventName = "event:/SFX/Rewards/RewardItem";

  std::string ItemName;  // a text key
  DogItemTypes ItemType = DogItemTypes::Other;
  float Tier = 0;
  int32_t Level = 0;
  std::string Category, ItemTypeChain;
  std::string SpriteName, SpriteBundle;
  Rarities Rarity = Rarities::None;
  int32_t PlayTime = 0;         // seconds that a dog is busy with it
  float BaselineAffection = 0;  // loyalty a minute that it gives a dog
  int32_t DefaultCostHC = 0, DefaultCostSC = 0;
  float AffectionDecayBuff = 0;
  std::string GetnUse;  // the ways to get it; the ways to use it: "1,3;5"
  std::string Description;
  bool InShopCostsHC = false;
  Color DefaultColor;
  std::string OutlineSpriteName;
  PropertyDictionary DefaultProperties;

  std::string GetID() const override { return ID; }
  std::string GetNameID() const override { return ItemName; }
  std::string GetIconName() const override { return SpriteName; }
  std::string GetIconBundle() const override { return SpriteBundle; }
  RewardTypes RewardType() const override { return RewardTypes::Item; }
  Rarities GetRarity() const override { return Rarity; }

  bool HasOutlineSprite() const;
  std::string GetPropertyValueOrDefault(std::string_view key, std::string_view fallback) const;
  // Never answers: a level belongs to a stack of the item, not to its row.
  void GetUpgradeLevel(DatabaseManager&, GameServerData&, const Callback<int32_t>&) const {}

  void AfterLoad();
  std::string ToString() const { return "DogItem(" + ID + ")"; }

 private:
  std::string _itemTypeString, _rarityString;
  std::vector<float> _defaultColor;  // r, g, b, a
  DESCRIBE_MORE_AS(DatabaseRecord, "ItemName", ItemName, "ItemTypeString", _itemTypeString, "Tier", Tier, "Level",
                   Level, "Category", Category, "ItemTypeChain", ItemTypeChain, "SpriteName", SpriteName,
                   "SpriteBundle", SpriteBundle, "_rarityString", _rarityString, "PlayTime", PlayTime,
                   "BaselineAffection", BaselineAffection, "DefaultCostHC", DefaultCostHC, "DefaultCostSC",
                   DefaultCostSC, "AffectionDecayBuff", AffectionDecayBuff, "GetnUse", GetnUse, "Description",
                   Description, "InShopCostsHC", InShopCostsHC, "DefaultColor", DefaultColor, "OutlineSpriteName",
                   OutlineSpriteName, "defaultColorRGB", _defaultColor, "DefaultProperties", DefaultProperties)
};

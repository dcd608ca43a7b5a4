#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "content/rows/i_displayable_data.h"
#include "content/tables/database_record.h"
#include "utility/serializable/serializable_key_value_pair.h"

// How likely things of one rarity come out of a box, and how much less so after each one.
struct RarityWeights {
  float Weight = 0, WeightDecay = 0;
  Rarities Rarity = Rarities::None;

  void AfterLoad();

 private:
  std::string _rarityString;
  DESCRIBE_AS("Weight", Weight, "WeightDecay", WeightDecay, "RarityString", _rarityString)
};

// A box that opens into materials, and now and then a blueprint.
struct MaterialGachaBoxData : DatabaseRecord, IDisplayableData {
  static constexpr std::string_view SlotPrefabID = "ItemSlotMaterialGacha", SlotPrefabBundle = "dogitems";

  float QuestPickWeight = 0;  // among the boxes that quests fill
  std::string SmallDisplaySprite, SmallDisplayBundle, BigDisplayPrefab;
  std::string PrintBackColor, BackColor, OutlineColor;
  std::string SpineSkinID;
  std::string NameID;  // a text key
  Rarities Rarity = Rarities::None;
  int32_t StarsRequired = 0;
  std::vector<::RarityWeights> RarityWeights;
  std::vector<SerializableKeyIntPair> RecipePickWeight;  // by the name of a rarity, or "empty"

  std::string GetID() const override { return ID; }
  std::string GetNameID() const override { return NameID; }
  std::string GetIconName() const override { return SmallDisplaySprite; }
  std::string GetIconBundle() const override { return SmallDisplayBundle; }
  RewardTypes RewardType() const override { return RewardTypes::MaterialGacha; }
  Rarities GetRarity() const override { return Rarity; }

  void AfterLoad();

 private:
  std::string _rarityString;
  DESCRIBE_MORE(DatabaseRecord, QuestPickWeight, SmallDisplaySprite, SmallDisplayBundle, BigDisplayPrefab,
                PrintBackColor, BackColor, OutlineColor, SpineSkinID, NameID, _rarityString, StarsRequired,
                RarityWeights, RecipePickWeight)
};

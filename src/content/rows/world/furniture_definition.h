/*
 * Describes a furniture row and lets it be shown as a reward through IDisplayableData. Several
 * fields come in pairs, a text column and the enum that code reads, and AfterLoad has to run
 * before the enum side can be relied on.
 */
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "content/rows/dogs/dog_animations.h"
#include "content/rows/i_displayable_data.h"
#include "content/rows/rewards/reward_bundle_item.h"
#include "content/tables/database_record.h"
#include "engine/core/values/values.h"

enum class FurnitureTypes : int32_t { Misc, Furniture, Furniture2Layer, Rug, Wall };

// A piece of furniture, a wallpaper or a floor.
struct FurnitureDefinition : DatabaseRecord, IDisplayableData {
  static constexpr std::string_view SlotBundle = "FurnitureIcons", SlotPrefabID = "FurnitureSlot";

  std::string PrefabID;
  std::string Name;  // a text key
  // Has a column of its own, yet AfterLoad replaces it with the result of reading _rarityString,
  // so a lasting change belongs in the text.
  Rarities Rarity = Rarities::None;
  std::string Icon, LargeIcon, SpineIconPrefab;
  std::string Type;
  // Not stored; AfterLoad reads it from Type. Until then it is Misc, and IsRug answers false even
  // for a rug.
  FurnitureTypes FurnitureType = FurnitureTypes::Misc;
  std::string Category;
  bool IsPlayerPlaceable = false;
  bool IsInteractable = false, IsInteractableTrigger = false;
  std::string InteractableTarget;
  RewardBundleItem RewardItem;
  std::string GetnUse;
  std::string Description;
  int32_t DefaultCostSC = 0;
  Vector2Int GridSize;   // in cells
  int32_t DogSpots = 0;  // dogs that can use it at once
  float MaxDogSize = 100;
  std::vector<DogAnimations> AllowedIdleAnimations;

  bool IsRug() const { return FurnitureType == FurnitureTypes::Rug; }
  // Returns a reference into the row, which must not be used after the row is gone.
  const std::string& GetResourcesBundle() const { return _resourcesBundleID; }

  std::string GetID() const override { return ID; }
  std::string GetNameID() const override { return Name; }
  std::string GetIconName() const override { return Icon; }
  // The same name as SlotBundle, written out a second time, so changing one leaves the other as it
  // was.
  std::string GetIconBundle() const override { return "FurnitureIcons"; }
  RewardTypes RewardType() const override { return RewardTypes::Furniture; }
  Rarities GetRarity() const override { return Rarity; }

  void AfterLoad();
  std::string ToString() const { return "Furniture(" + ID + ")"; }

 private:
  std::string _resourcesBundleID, _rarityString;
  // The source of AllowedIdleAnimations: AfterLoad parses these names in order and discards the
  // list that was loaded.
  std::vector<std::string> _allowedIdleAnimationStrings;
  DESCRIBE_MORE_AS(DatabaseRecord, "ResourcesBundleID", _resourcesBundleID, "PrefabID", PrefabID, "Name", Name,
                   "Rarity", Rarity, "Icon", Icon, "LargeIcon", LargeIcon, "SpineIconPrefab", SpineIconPrefab, "Type",
                   Type, "Category", Category, "IsPlayerPlaceable", IsPlayerPlaceable, "IsInteractable", IsInteractable,
                   "IsInteractableTrigger", IsInteractableTrigger, "InteractableTarget", InteractableTarget,
                   "RewardItem", RewardItem, "GetnUse", GetnUse, "Description", Description, "DefaultCostSC",
                   DefaultCostSC, "GridSize", GridSize, "DogSpots", DogSpots, "MaxDogSize", MaxDogSize, "_rarityString",
                   _rarityString, "_allowedIdleAnimationStrings", _allowedIdleAnimationStrings, "AllowedIdleAnimations",
                   AllowedIdleAnimations)
};

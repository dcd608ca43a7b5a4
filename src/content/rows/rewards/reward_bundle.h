/*
 * Describes a set of rewards that can be shown like a single one: the overrides answer from the
 * row's own columns, and the rewards themselves sit in Payload.
 */
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "content/rows/i_displayable_data.h"
#include "content/rows/rewards/reward_bundle_item.h"
#include "content/tables/database_record.h"

// Rewards that are given together.
struct RewardBundle : DatabaseRecord, IDisplayableData {
  static constexpr std::string_view SlotPrefabID = "BundleItemSlot", SlotPrefabBundle = "rewards";

  std::vector<RewardBundleItem> Payload;
  std::string ItemName;  // a text key
  std::string SpriteName, SpriteBundle;
  std::string Rarity;
  // Not a stored column: AfterLoad derives it from Rarity, so GetRarity answers None before that,
  // and a later change to Rarity doesn't show here by itself.
  Rarities RarityEnum = Rarities::None;

  std::string GetID() const override { return ID; }
  std::string GetNameID() const override { return ItemName; }
  std::string GetIconName() const override { return SpriteName; }
  std::string GetIconBundle() const override { return SpriteBundle; }
  RewardTypes RewardType() const override { return RewardTypes::Bundle; }
  Rarities GetRarity() const override { return RarityEnum; }

  void AfterLoad();
  std::string ToString() const { return "RewardBundle(" + ID + ")"; }
  DESCRIBE_MORE(DatabaseRecord, Payload, ItemName, SpriteName, SpriteBundle, Rarity)
};

/*
 * Holds a pool of rewards as threads of weighted items. A draw picks an item in each thread, and
 * GetRewardBundleItem turns it into a RewardBundleItem, whose constructor parses the kind from its
 * name. Drawing is const, so the same row can be drawn from again and again.
 */
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "content/rows/rewards/reward_bundle_item.h"
#include "content/tables/database_record.h"
#include "engine/core/run/lifetime.h"

// Rewards drawn at random: one draw from each thread.
struct RandomPoolReward : DatabaseRecord {
  static constexpr std::string_view SlotDisplayPrefab = "ItemSlotRandomPoolReward", SlotDisplayPrefabBundle = "rewards";

  struct RandomPoolRewardItem {
    std::string ItemTypeString, ItemID;
    int32_t ItemCount = -1;
    int32_t Weight = 0;

    bool IsBlankItem() const { return ItemID.empty(); }  // drawing it gives nothing
    RewardBundleItem GetRewardBundleItem() const { return {ItemID, ItemCount, ItemTypeString}; }
    DESCRIBE(ItemTypeString, ItemID, ItemCount, Weight)
  };

  struct RandomPoolRewardThread {
    // GetThread searches for this number, not for a position in Payload; of two threads with the
    // same number it finds the first.
    int32_t ThreadIndex = 0;
    std::vector<RandomPoolRewardItem> Items;

    int32_t ItemCount() const;  // without blanks
    bool HasEmptyReward() const;
    DESCRIBE(ThreadIndex, Items)
  };

  std::vector<RandomPoolRewardThread> Payload;
  std::string ItemName;  // a text key
  std::string SpriteName, SpriteBundle;

  std::vector<RewardBundleItem> GetRewardsFromPool() const;
  Maybe<const RandomPoolRewardItem> GetRewardFromThread(const RandomPoolRewardThread& thread) const;
  Maybe<const RandomPoolRewardThread> GetThread(int32_t threadIndex) const;

  // Counts the entries that aren't blank, not their amounts: an item with ItemCount 5 adds 1.
  int32_t TotalItemCount() const;
  int32_t GetMinItemCount() const;  // the fewest and the most things that a draw can give
  int32_t GetMaxItemCount() const;

  DESCRIBE_MORE(DatabaseRecord, Payload, ItemName, SpriteName, SpriteBundle)
};

#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "content/rows/rewards/reward_types.h"
#include "engine/core/data/described.h"

class DogModel;

// One reward: what kind, of what, how many. Tables and saved e-mails hold the kind by its name.
struct RewardBundleItem {
  RewardBundleItem() = default;
  RewardBundleItem(std::string itemID, int32_t itemCount, std::string itemTypeString);
  RewardBundleItem(std::string itemID, int32_t itemCount, RewardTypes rewardType)
      : ItemID(std::move(itemID)), ItemCount(itemCount), RewardType(rewardType) {}

  std::string ItemID;
  int32_t ItemCount = 0;
  RewardTypes RewardType = RewardTypes::Unknown;
  std::shared_ptr<DogModel> Dog;  // whom the reward is about, where its maker knows; not stored

  void AfterLoad() { ParseTypeString(); }
  void BeforeStore();
  std::string ToString() const;  // "Item.TREAT_BONE1x2"

 private:
  void ParseTypeString();

  std::string _itemTypeString;
  DESCRIBE_AS("ItemTypeString", _itemTypeString, "ItemID", ItemID, "ItemCount", ItemCount)
};

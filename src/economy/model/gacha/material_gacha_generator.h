#pragma once
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "content/rows/rewards/reward_bundle_item.h"
#include "economy/model/gacha/material_gacha_data_provider.h"

class DogItemManager;
class WorkshopRecipeManager;
struct DogItem;

// Draws what one box holds: first how many materials of each rarity, then of how many types, then which. It pays
// nothing.
//
//   for (const RewardBundleItem& reward : _generator.GetRewardsForBox("GOLD_CHEST")) ...
class MaterialGachaGenerator {
 public:
  explicit MaterialGachaGenerator(Container& container);

  std::vector<RewardBundleItem> GetRewardsForBox(std::string_view boxID) const;  // a blueprint comes last

 private:
  template <class T>
  using ByRarity = MaterialGachaDataProvider::ByRarity<T>;
  using Materials = std::map<Rarities, std::vector<const DogItem*>>;  // no list is empty

  Materials GetUnlockedMaterials() const;
  ByRarity<int32_t> GetRarityCounts(std::string_view boxID, const Materials& materials) const;
  ByRarity<int32_t> GetRarityTypeCounts(std::string_view boxID, const ByRarity<int32_t>& counts) const;
  static Materials GetItemTypes(const ByRarity<int32_t>& typeCounts, const Materials& materials);
  static std::vector<RewardBundleItem> GetItems(const ByRarity<int32_t>& counts, const Materials& types);
  std::optional<RewardBundleItem> GetBlueprint(std::string_view boxID) const;

  const MaterialGachaDataProvider& _dataProvider;
  const DogItemManager& _dogItemManager;
  const WorkshopRecipeManager& _workshopRecipeManager;
};

#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "content/rows/rewards/material_gacha_box_data.h"
#include "content/rows/rewards/material_gacha_level_to_guarantee.h"
#include "engine/core/run/container.h"

class DatabaseManager;
class GameServerData;

// What a box of materials holds at the sanctuary's present level. A level without rows of its own has nothing.
//
//   for (const auto& [rarity, count] : _materialGachaData.GetGuaranteedItems(boxID)) ...
class MaterialGachaDataProvider {
 public:
  template <class T>
  using ByRarity = std::vector<std::pair<Rarities, T>>;  // each rarity once, where the data first names it

  explicit MaterialGachaDataProvider(Container& container);

  Maybe<const MaterialGachaBoxData> GetBoxDataForID(std::string_view id) const;
  int32_t GetTotalCountForBox(std::string_view boxID) const { return ValueOf(boxID, "Total"); }
  int32_t GetTypeCountForBox(std::string_view boxID) const { return ValueOf(boxID, "Type"); }
  ByRarity<int32_t> GetGuaranteedItems(std::string_view boxID) const;

  std::optional<ByRarity<float>> GetWeightsForBox(std::string_view boxID) const;  // none without such a box
  std::optional<ByRarity<float>> GetDecaysForBox(std::string_view boxID) const;
  float GetWeightModForRelativeWeight(float) const { return 1; }

 private:
  using Rows = std::vector<const MaterialGachaLevelToGuarantee*>;

  Rows RowsAtThisLevel(std::string_view boxID) const;
  int32_t ValueOf(std::string_view boxID, std::string_view kind) const;
  std::optional<ByRarity<float>> ColumnOf(std::string_view boxID, float RarityWeights::* column) const;

  DatabaseManager& _databaseManager;
  GameServerData& _gameServerData;
};

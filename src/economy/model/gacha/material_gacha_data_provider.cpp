/*
 * Answers questions about a box of materials from the database tables, with synchronous lookups.
 * The total, the number of types and the guaranteed counts share one set of rows, filtered by box
 * and present level and told apart by RarityString. Weights and decays come from the box itself,
 * whatever the level. Results aren't kept, so a new level counts from the next call.
 */
#include "economy/model/gacha/material_gacha_data_provider.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "engine/core/data/enums.h"

namespace {

template <class T>
void Set(MaterialGachaDataProvider::ByRarity<T>& values, Rarities rarity, T value) {
  // A repeated rarity keeps its first place but takes the last value: X 1, Y 2, X 3 becomes X 3, Y
  // 2.
  const auto found = std::ranges::find(values, rarity, &std::pair<Rarities, T>::first);
  if (found == values.end())
    values.emplace_back(rarity, value);
  else
    found->second = value;
}

}  // namespace

MaterialGachaDataProvider::MaterialGachaDataProvider(Container& container)
    : _databaseManager(container.Get<DatabaseManager>()), _gameServerData(container.Get<GameServerData>()) {}

Maybe<const MaterialGachaBoxData> MaterialGachaDataProvider::GetBoxDataForID(std::string_view id) const {
  return _databaseManager.MaterialGachaBoxData.GetItemSynchronous(id);
}

MaterialGachaDataProvider::Rows MaterialGachaDataProvider::RowsAtThisLevel(std::string_view boxID) const {
  Rows rows = _databaseManager.MaterialGachaLevelToGuarantee.GetAllItemsSynchronous();
  const int32_t level = _gameServerData.SanctuaryData.Level.Value();
  // The level must match exactly; rows of a lower level don't stand in. Only the local list of
  // pointers shrinks, not the table.
  std::erase_if(rows, [=](const auto* row) { return row->SanctuaryLevel != level || row->BoxID != boxID; });
  return rows;
}

int32_t MaterialGachaDataProvider::ValueOf(std::string_view boxID, std::string_view kind) const {
  const Rows rows = RowsAtThisLevel(boxID);
  const auto found = std::ranges::find(rows, kind, &MaterialGachaLevelToGuarantee::RarityString);
  // The first match counts, and a missing row reads the same as a value of 0.
  return found == rows.end() ? 0 : (*found)->Value;
}

MaterialGachaDataProvider::ByRarity<int32_t> MaterialGachaDataProvider::GetGuaranteedItems(
    std::string_view boxID) const {
  ByRarity<int32_t> counts;
  // The "Total" and "Type" rows come by here too; what doesn't parse as a rarity is passed over.
  for (const auto* row : RowsAtThisLevel(boxID))
    if (const auto rarity = ParseEnum<Rarities>(row->RarityString, EnumReading::Exact, true))
      Set(counts, *rarity, row->Value);
  return counts;
}

auto MaterialGachaDataProvider::GetWeightsForBox(std::string_view boxID) const -> std::optional<ByRarity<float>> {
  return ColumnOf(boxID, &RarityWeights::Weight);
}

auto MaterialGachaDataProvider::GetDecaysForBox(std::string_view boxID) const -> std::optional<ByRarity<float>> {
  return ColumnOf(boxID, &RarityWeights::WeightDecay);
}

auto MaterialGachaDataProvider::ColumnOf(std::string_view boxID, float RarityWeights::* column) const
    -> std::optional<ByRarity<float>> {
  const Maybe<const MaterialGachaBoxData> box = GetBoxDataForID(boxID);
  // An unknown box gives no list at all, while a box without weights gives an empty one.
  if (!box) return std::nullopt;
  ByRarity<float> values;
  for (const RarityWeights& weights : box->RarityWeights)
    if (weights.Rarity != Rarities::None) Set(values, weights.Rarity, weights.*column);
  return values;
}

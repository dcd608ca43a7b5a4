/*
 * Rolls what a box of materials pays out. It groups the unlocked materials by rarity, settles how
 * many pieces each rarity gets, then how many types, draws those types and deals the pieces among
 * them; a blueprint may follow. Each step leans on the one before: only rarities with unlocked
 * materials get pieces, and a rarity with pieces has at least one type, so the later lookups with
 * at() find their entry.
 */
#include "economy/model/gacha/material_gacha_generator.h"

#include <algorithm>

#include "crafting/model/workshop_recipe_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "engine/core/data/enums.h"
#include "engine/core/log/log.h"
#include "utility/values/random_extensions.h"

namespace {

template <class T>
using ByRarity = MaterialGachaDataProvider::ByRarity<T>;

// A rarity that isn't there yet is added at the end, with 0.
template <class T>
T& At(ByRarity<T>& values, Rarities rarity) {
  // The reference is good only until the next rarity is added to the same list.
  const auto found = std::ranges::find(values, rarity, &std::pair<Rarities, T>::first);
  return found == values.end() ? values.emplace_back(rarity, T()).second : found->second;
}

// None once no weight is positive. A weight that has decayed below 0 takes nothing from the others' chances.
Rarities PickRarityFromWeights(ByRarity<float> weights) {
  // The list is a copy, so the caller's weights keep their entries.
  std::erase_if(weights, [](const auto& entry) { return entry.second <= 0; });
  return weights.empty() ? Rarities::None : RandomExtensions::GetWeightedValue(weights);
}

const DogItem& GenerateItemFromPool(const std::vector<const DogItem*>& pool) {
  // The pool must not be empty, as the result is dereferenced unchecked.
  return *ListExtensions::RandomItem(pool);
}

}  // namespace

MaterialGachaGenerator::MaterialGachaGenerator(Container& container)
    : _dataProvider(container.Get<MaterialGachaDataProvider>()),
      _dogItemManager(container.Get<DogItemManager>()),
      _workshopRecipeManager(container.Get<WorkshopRecipeManager>()) {}

std::vector<RewardBundleItem> MaterialGachaGenerator::GetRewardsForBox(std::string_view boxID) const {
  const Materials materials = GetUnlockedMaterials();
  const ByRarity<int32_t> counts = GetRarityCounts(boxID, materials);
  std::vector<RewardBundleItem> rewards = GetItems(counts, GetItemTypes(GetRarityTypeCounts(boxID, counts), materials));
  if (const auto blueprint = GetBlueprint(boxID)) rewards.push_back(*blueprint);
  return rewards;
}

auto MaterialGachaGenerator::GetUnlockedMaterials() const -> Materials {
  Materials materials;
  // A rarity gets a key only along with its first material, which is why contains() can tell
  // whether it has some.
  for (const DogItem* item : _dogItemManager.GetUnlockedGachaItemsOfType(DogItemTypes::Material))
    materials[item->GetRarity()].push_back(item);
  return materials;
}

auto MaterialGachaGenerator::GetRarityCounts(std::string_view boxID, const Materials& materials) const
    -> ByRarity<int32_t> {
  const auto hasNoMaterials = [&](const auto& entry) { return !materials.contains(entry.first); };
  ByRarity<int32_t> counts = _dataProvider.GetGuaranteedItems(boxID);
  // Dropped before the subtraction, so these pieces go back to the random draw: of a total of 10
  // with guarantees of 3 and 2, losing the 2 leaves 7 to draw.
  std::erase_if(counts, hasNoMaterials);
  int32_t remaining = _dataProvider.GetTotalCountForBox(boxID);
  for (const auto& [rarity, count] : counts) remaining -= count;
  for (const auto& [rarity, items] : materials) At(counts, rarity);

  ByRarity<float> weights = _dataProvider.GetWeightsForBox(boxID).value_or(ByRarity<float>());
  ByRarity<float> decays = _dataProvider.GetDecaysForBox(boxID).value_or(ByRarity<float>());
  std::erase_if(weights, hasNoMaterials);
  // Guarantees above the total make this negative; then nothing is drawn and the guarantees stand.
  for (; remaining > 0; --remaining) {
    const Rarities rarity = PickRarityFromWeights(weights);
    // With all weights used up, the box holds fewer pieces than its total.
    if (rarity == Rarities::None) break;
    // A weight of 10 with a decay of 4 goes to 6, 2 and -2, so that rarity is drawn three times at
    // most. Without a decay entry the weight stays as it is.
    At(weights, rarity) -= At(decays, rarity);
    ++At(counts, rarity);
  }
  return counts;
}

auto MaterialGachaGenerator::GetRarityTypeCounts(std::string_view boxID, const ByRarity<int32_t>& counts) const
    -> ByRarity<int32_t> {
  ByRarity<int32_t> types;
  // One type for each rarity that has pieces, as GetItems needs something to draw from.
  for (const auto& [rarity, count] : counts)
    if (count > 0) types.emplace_back(rarity, 1);
  const int32_t selected = ListExtensions::CountOf(types);
  int32_t budget = _dataProvider.GetTypeCountForBox(boxID) - selected;
  if (budget < 0) Log::Error("Config specifies less maximimum item types than there are possible selected rarities.");
  // With a type count of 5 and 3 rarities, 2 further types are handed out at random. A negative
  // budget adds none, and the one type for each rarity remains.
  for (; selected > 0 && budget > 0; --budget) ++types[Random::Shared().Range(0, selected)].second;
  return types;
}

// A material that is drawn twice gets twice the share.
auto MaterialGachaGenerator::GetItemTypes(const ByRarity<int32_t>& typeCounts, const Materials& materials)
    -> Materials {
  Materials types;
  for (const auto& [rarity, count] : typeCounts)
    for (int32_t i = 0; i < count; ++i) types[rarity].push_back(&GenerateItemFromPool(materials.at(rarity)));
  return types;
}

std::vector<RewardBundleItem> MaterialGachaGenerator::GetItems(const ByRarity<int32_t>& counts,
                                                               const Materials& types) {
  std::vector<RewardBundleItem> items;
  for (const auto& [rarity, count] : counts) {
    for (int32_t i = 0; i < count; ++i) {
      // Each piece draws its own type, so a chosen type may end up with no pieces at all.
      const std::string& id = GenerateItemFromPool(types.at(rarity)).ID;
      // Pieces of the same material are gathered into one reward item.
      const auto tally = std::ranges::find(items, id, &RewardBundleItem::ItemID);
      if (tally == items.end())
        items.emplace_back(id, 1, RewardTypes::Item);
      else
        ++tally->ItemCount;
    }
  }
  return items;
}

std::optional<RewardBundleItem> MaterialGachaGenerator::GetBlueprint(std::string_view boxID) const {
  const auto box = _dataProvider.GetBoxDataForID(boxID);
  // Settled first, so that the weighted pick has at least one entry to choose from.
  if (!box || box->RecipePickWeight.empty()) return std::nullopt;
  Random fresh;
  const auto pick = RandomExtensions::WeightedRandom(fresh, box->RecipePickWeight, &SerializableKeyIntPair::V);
  const auto rarity = ParseEnum<Rarities>(pick.K, EnumReading::IgnoreCase, true);  // "empty" is none
  if (pick.V <= 0 || !rarity) return std::nullopt;

  std::vector<const Recipe*> plans = _workshopRecipeManager.GetUnlockedButUnownedGachaRecipes();
  std::erase_if(plans, [&](const Recipe* plan) { return plan->Rarity != *rarity; });
  const auto plan = ListExtensions::RandomItem(plans);
  // When no recipe of the picked rarity is left there is no blueprint; other rarities aren't
  // tried.
  if (!plan) return std::nullopt;
  return RewardBundleItem(plan->ID, 1, RewardTypes::Recipe);
}

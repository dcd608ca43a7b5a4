/*
 * Turns rewards into parcels on their way, and later a quality into contents. GiveRewardPayout
 * only records a parcel with DonationData, which calls back to GenerateDonationPackage for the
 * quality when the reward names no sender. GeneratePackageContents chains three requests: the row
 * for the sanctuary's level, the unlocked materials, the unlocked ingredients. Only then does it
 * choose and pack. The sizes travel from TakeSizes to Pack in members, so the one must run
 * directly before the other.
 */
#include "economy/model/donations/donation_package_manager.h"

#include <algorithm>
#include <cmath>
#include <numeric>

#include "app/state/game_server_data.h"
#include "content/tables/constants_manager.h"
#include "content/tables/database_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "economy/model/rewards/reward_item_params.h"
#include "utility/collections/list_extensions.h"

namespace {

// Added to the value of each pool, so that a pool with the value 0 still gets drawn; values of 50
// and 0 weigh 150 against 100.
constexpr float BaseWeight = 100;

// Out of this pool or else the next that has something, round the circle.
Maybe<const DogItem> PopFromArray(std::span<std::vector<const DogItem*>> pools, std::size_t first) {
  // With first = 2 the four pools are tried as 2, 3, 0, 1. The item leaves its pool, so a later
  // slot can't choose it again.
  for (std::size_t step = 0; step < pools.size(); ++step)
    if (auto& pool = pools[(first + step) % pools.size()]; !pool.empty()) return ListExtensions::PopRandom(pool);
  return nullptr;
}

void AddStacks(RewardBundle& parcel, const std::vector<const DogItem*>& items, int32_t total) {
  if (items.empty()) return;
  // There may be fewer counts than items: 3 items with a total of 2 give two stacks of 1, and the
  // third item is left out. The loop therefore runs over the counts.
  const auto counts = DonationPackageManager::RandomNumbersEqualToSum(static_cast<int32_t>(items.size()), total);
  for (std::size_t i = 0; i < counts.size(); ++i)
    parcel.Payload.emplace_back(items[i]->ID, counts[i], RewardTypes::Item);
}

}  // namespace

DonationPackageManager::DonationPackageManager(Container& container)
    : _constants(container.Get<ConstantsManager>().Donations),
      _databaseManager(container.Get<DatabaseManager>()),
      _gameServerData(container.Get<GameServerData>()),
      _dogItemManager(container.Get<DogItemManager>()) {}

// The item is "sender|bundle|difficulty", or empty for a parcel from anybody.
void DonationPackageManager::GiveRewardPayout(const RewardItemDonationPackageParams& reward) {
  DonationData& donations = _gameServerData.DonationData;
  if (reward.ItemID.empty()) return donations.GenerateDonationDelivery(reward.FromSeed, reward.Difficulty);
  const auto parts = Split(reward.ItemID, "|");
  if (parts.size() < 3) return Log::Error("Incorrect reward data for donation package: not corretly split");
  // This lookup only reports a bundle that doesn't exist; the parcel below is recorded without
  // waiting for it. The id is copied because the answer may come after parts is gone.
  _databaseManager.RewardBundles.GetItemAsync(parts[1], [id = parts[1]](Maybe<const RewardBundle> bundle) {
    if (!bundle) Log::Error("Incorrect reward data for donation package: " + id);
  });
  // A difficulty that isn't a number counts as 1.
  donations.CreateCustomDonationDelivery(parts[0], ParseInt(parts[2]).value_or(1), parts[1]);
}

// --- quality

int32_t DonationPackageManager::GenerateDonationPackage(int32_t difficulty) const {
  // Difficulty 0 stands for the free quality and takes no roll.
  const int32_t quality = difficulty == 0 ? 0 : RollQuality(difficulty);
  Log::Plain(Format("package quality: {0}", {quality}));
  return quality;
}

int32_t DonationPackageManager::RollQuality(int32_t difficulty) const {
  if (difficulty < 1 || difficulty > 3) Log::Error("Invalid Package Difficulty has been passed to this method");
  // A difficulty other than 2 or 3 reads the first table, also after the error above, which
  // doesn't stop the roll.
  const auto [good, great, amazing] = difficulty == 3   ? _constants.Diffculty3PackageChance
                                      : difficulty == 2 ? _constants.Diffculty2PackageChance
                                                        : _constants.Diffculty1PackageChance;
  if (good + great + amazing != 100)
    Log::Error("Invalid Package generation chances in data, package chances must total 100%");
  const auto roll = static_cast<float>(Random::Shared().Range(1, 101));
  // With chances of 70, 20 and 10, rolls of 1 to 70 give 1, 71 to 90 give 2 and 91 to 100 give 3.
  if (roll <= good) return 1;
  return roll <= 100 - amazing ? 2 : 3;
}

// --- contents

void DonationPackageManager::GeneratePackageContents(int32_t packageQuality,
                                                     Callback<const RewardBundle&> onLoadCallback) {
  const auto pack = [=, this](const std::vector<const ParcelProperty*>& rows) {
    // A level without a row still answers, with an empty bundle, so the caller isn't left waiting.
    if (rows.empty()) return onLoadCallback(RewardBundle());
    const auto withMaterials = [=, this, row = rows.front()](const Items& materials) {
      const auto withIngredients = [=, this](const Items& ingredients) {
        // Taken here and not before the requests: another call could overwrite the members while
        // the ingredients are loading.
        TakeSizes(*row, packageQuality);
        onLoadCallback(Pack(materials, ingredients));
      };
      _dogItemManager.GetUnlockedItemsOfTypeAsync(DogItemTypes::Ingredient, {*this, withIngredients});
    };
    _dogItemManager.GetUnlockedItemsOfTypeAsync(DogItemTypes::Material, {*this, withMaterials});
  };
  // Read once at the call; a level gained during the loading doesn't change the row.
  const int32_t level = _gameServerData.SanctuaryData.Level;
  _databaseManager.ParcelProperties.GetItemsWhereAsync(
      [level](const ParcelProperty& row) { return row.ReputationLevel == level; }, {*this, pack});
}

void DonationPackageManager::TakeSizes(const ParcelProperty& row, int32_t quality) {
  // The order has to match the quality numbers, which serve as the index.
  const std::pair<int32_t, int32_t> sizes[] = {{row.FreeItemTypes, row.FreeItemCount},
                                               {row.GoodItemTypes, row.GoodItemCount},
                                               {row.GreatItemTypes, row.GreatItemCount},
                                               {row.AmazingItemTypes, row.AmazingItemCount}};
  if (quality >= 0 && quality < std::ssize(sizes)) std::tie(_itemTypes, _itemCount) = sizes[quality];
}

// Half of each; what is odd goes to the materials.
RewardBundle DonationPackageManager::Pack(const Items& materials, const Items& ingredients) const {
  // 5 types and 11 things make 3 material types sharing 6 and 2 ingredient types sharing 5. If one
  // kind has no candidates, its share is dropped and not passed to the other.
  const Items materialTypes = Choose(materials, _itemTypes - _itemTypes / 2, "material");
  const Items ingredientTypes = Choose(ingredients, _itemTypes / 2, "ingredient");
  RewardBundle parcel;
  AddStacks(parcel, materialTypes, _itemCount - _itemCount / 2);
  AddStacks(parcel, ingredientTypes, _itemCount / 2);
  return parcel;
}

DonationPackageManager::Items DonationPackageManager::Choose(const Items& candidates, int32_t slots,
                                                             std::string_view kind) const {
  Pools pools = SortByStock(candidates);
  Items chosen;
  for (int32_t slot = 0; slot < slots; ++slot) {
    // The pool is drawn anew for each slot. When all pools are empty the slot stays unfilled, so
    // fewer items than slots may come back.
    if (const Maybe<const DogItem> item = PopFromArray(pools, DrawPool()))
      chosen.push_back(item.Get());
    else
      Log::Error(Format("No items available items left to give at this level, reduce number of {0} types given in data",
                        {kind}));
  }
  return chosen;
}

// The bands are measured against the player's highest stack.
DonationPackageManager::Pools DonationPackageManager::SortByStock(const Items& items) const {
  const InventoryData& inventory = _gameServerData.Inventory;
  int32_t highest = 0;
  // This runs over the whole inventory, not just the candidates.
  for (const InventoryItem& stack : inventory.Items()) highest = std::max(highest, stack.Quantity);
  const auto leastFor = [&](std::size_t pool) {
    // With a highest stack of 200 and an end point of 25, the pool takes items of which the player
    // has at least 150.
    return highest - ToInt(std::floor(_constants.OptimisationEndPoints[pool] / 100 * static_cast<float>(highest)));
  };
  Pools pools;
  for (const DogItem* item : items) {
    // Starts at the most plentiful pool and moves on while the stock is below the bound; the last
    // pool takes the rest. With an empty inventory all bounds are 0 and everything lands in pool
    // 0.
    std::size_t pool = 0;
    while (pool + 1 < pools.size() && inventory.GetItemCount(item->ID) < leastFor(pool)) ++pool;
    pools[pool].push_back(item);
  }
  return pools;
}

std::size_t DonationPackageManager::DrawPool() const {
  const auto& values = _constants.OptimisationValues;
  int32_t total = 0;
  for (const float value : values) total += ToInt(std::trunc(value) + BaseWeight);
  const auto draw = static_cast<float>(Random::Shared().Range(0, total + 1));
  // The bound comes down from the total. With four values of 0 the total is 400: a draw above 300
  // is pool 0, above 200 pool 1, above 100 pool 2, and the rest falls to the last.
  auto bound = static_cast<float>(total);
  for (std::size_t pool = 0; pool + 1 < values.size(); ++pool)
    if (bound -= values[pool] + BaseWeight; draw > bound) return pool;
  return values.size() - 1;
}

// A row of `sum` things is cut at random places.
std::vector<int32_t> DonationPackageManager::RandomNumbersEqualToSum(int32_t elements, int32_t sum) {
  if (elements < 1 || sum < 1) {
    Log::Plain("sum and elements parameters cannot be 0 or negative");
    return {};
  }
  if (elements == 1) return {sum};
  // The places between neighbouring things, 1 to sum - 1. Random ones are removed until elements -
  // 1 are left; if there are fewer from the start, all stay and each number is 1.
  std::vector<int32_t> cuts(static_cast<std::size_t>(sum - 1));
  std::iota(cuts.begin(), cuts.end(), 1);
  while (std::ssize(cuts) >= elements) ListExtensions::PopRandomStruct(cuts);
  cuts.push_back(sum);
  // The gaps between cuts are the numbers: cuts at 3 and 7 with the sum 10 give 3, 4, 3. They are
  // positive because the cuts are distinct and ascending.
  std::adjacent_difference(cuts.begin(), cuts.end(), cuts.begin());
  return cuts;
}

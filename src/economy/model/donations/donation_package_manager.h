#pragma once
#include <array>
#include <cstdint>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"

class DatabaseManager;
class DogItemManager;
class GameServerData;
struct DogItem;
struct DonationConstants;
struct ParcelProperty;
struct RewardBundle;
struct RewardItemDonationPackageParams;

// The parcels that well-wishers send: it records those that are given as rewards, rolls their quality (0 free, 1 good,
// 2 great, 3 amazing) and can pack one, above all with what the player lacks.
//
//   _packages.GeneratePackageContents(2, {*this, [this](const RewardBundle& contents) { Pay(contents); }});
class DonationPackageManager : public Tracked {
 public:
  explicit DonationPackageManager(Container& container);

  void GiveRewardPayout(const RewardItemDonationPackageParams& reward);

  int32_t GenerateDonationPackage(int32_t difficulty) const;
  void GeneratePackageContents(int32_t packageQuality, Callback<const RewardBundle&> onLoadCallback);

  // Positive numbers, no more of them than the sum.
  static std::vector<int32_t> RandomNumbersEqualToSum(int32_t elements, int32_t sum);

 private:
  using Items = std::vector<const DogItem*>;
  using Pools = std::array<Items, 4>;  // from what the player has most of to what is scarce

  int32_t RollQuality(int32_t difficulty) const;
  void TakeSizes(const ParcelProperty& row, int32_t quality);
  RewardBundle Pack(const Items& materials, const Items& ingredients) const;
  Items Choose(const Items& candidates, int32_t slots, std::string_view kind) const;
  Pools SortByStock(const Items& items) const;
  std::size_t DrawPool() const;

  const DonationConstants& _constants;
  DatabaseManager& _databaseManager;
  GameServerData& _gameServerData;
  DogItemManager& _dogItemManager;
  int32_t _itemTypes = 0, _itemCount = 0;  // of the parcel packed last
};

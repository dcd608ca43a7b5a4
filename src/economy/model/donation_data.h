#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "app/state/data_bucket_base.h"
#include "economy/model/donation_package_data.h"

class ConstantsManager;
class TimeManager;

// What well-wishers give: a pool of coins that fills all the time, and parcels.
class DonationData : public DataBucketBase {
 public:
  SerializableDateTime LastCollectTime;                                // the player waits from then on
  SerializableDateTime LastAccumTime;                                  // coins are in the pool for the time up to then
  float AccumulatedCoins = 0;                                          // the pool, with fractions of a coin
  std::vector<std::shared_ptr<DonationPackageData>> DonationPackages;  // on their way
  bool IsExtra = false;                                                // the pool has been multiplied

  bool CollectionAvailable() const;
  int32_t SecondsSinceLastCollect() const;  // a day at most
  float GetRemainingSecondsToCollect() const;
  int32_t GetClaimableDonations() const;  // whole coins
  void ClaimDonations(int32_t donations);
  void TimesDonationAvailableAmount(int32_t multiplier) { AccumulatedCoins *= static_cast<float>(multiplier); }
  void ForceDonationAvailable(int32_t amount);  // at once

  std::shared_ptr<DonationPackageData> CreateDelivery(float duration, std::string rewardID, std::string from);
  void RemoveDonationPackageData(const DonationPackageData& package);

  void Clear() override;
  void RegisterManagers(Container& scene) override;
  void AfterLoad();

 private:
  // Kept for the games that hold them; no rule reads them.
  int32_t _lastLocalMediaBuffRemainingTimeSeconds = 0;
  float _lastLocalMediaBuffMult = 0;
  SerializableDateTime _lastAdWatchedTime = DateTime::MinValue();
  std::vector<std::shared_ptr<DonationPackageData>> _dailyDonations;
  SerializableDateTime _dailyResetTimer = DateTime::MinValue();
  int32_t _maxPackagesDelivering = 1;
  float _currentDonationCurrency = 0;

  Handle<ConstantsManager> _constantsManager;
  Handle<TimeManager> _timeManager;
  DESCRIBE_AS("LastCollectTime", LastCollectTime, "LastAccumTime", LastAccumTime,
              "LastLocalMediaBuffBuffRemainingTimeSeconds", _lastLocalMediaBuffRemainingTimeSeconds,
              "LastLocalMediaBuffBuffMult", _lastLocalMediaBuffMult, "accumulatedCoins", AccumulatedCoins,
              "LastAdWatchedTime", _lastAdWatchedTime, "DailyDonations", _dailyDonations, "DailyResetTimer",
              _dailyResetTimer, "DonationPackages", DonationPackages, "MaxPackagesDelivering", _maxPackagesDelivering,
              "CurrentDonationCurrency", _currentDonationCurrency, "IsExtra", IsExtra)
};

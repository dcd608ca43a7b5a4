#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "app/state/data_bucket_base.h"
#include "economy/model/donations/donation_package_data.h"
#include "engine/core/run/callback.h"

class ConstantsManager;
class Container;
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
  TimeSpan GetRemainingTimeToCollect() const;  // below zero once it is over
  int32_t GetClaimableDonations() const;       // whole coins
  int32_t GetDonationAvailableAmount() const { return GetClaimableDonations(); }
  float GetDonationRatePerSecond() const;  // with buffs
  void ClaimDonations(int32_t donations);
  void TimesDonationAvailableAmount(int32_t multiplier) { AccumulatedCoins *= static_cast<float>(multiplier); }
  void ForceDonationAvailable(int32_t amount);  // at once

  std::shared_ptr<DonationPackageData> CreateDelivery(float duration, std::string rewardID, std::string from);
  // Difficulties are 1 to 3; any other makes no parcel. A seed stands for a sender, whose name takes a while.
  using OnDelivery = Callback<std::shared_ptr<DonationPackageData>>;
  void CreateCustomDonationDelivery(const std::string& name, int32_t difficulty, const std::string& rewardID,
                                    const OnDelivery& onCompleted = {});
  void CreateDonationDelivery(int32_t fromSeed, int32_t difficulty, std::string rewardID, OnDelivery onCompleted = {});
  void GenerateDonationDelivery(int32_t fromSeed, int32_t difficulty, OnDelivery onCompleted = {});
  void RemoveDonationPackageData(const DonationPackageData& package);

  void Clear() override;
  void RegisterManagers(Container& scene) override;
  void AfterLoad();

 private:
  std::shared_ptr<DonationPackageData> Send(int32_t quality, std::string rewardID, std::string from);

  // Kept for the games that hold them; no rule reads them.
  int32_t _lastLocalMediaBuffRemainingTimeSeconds = 0;
  float _lastLocalMediaBuffMult = 0;
  SerializableDateTime _lastAdWatchedTime = DateTime::MinValue();
  std::vector<std::shared_ptr<DonationPackageData>> _dailyDonations;
  SerializableDateTime _dailyResetTimer = DateTime::MinValue();
  int32_t _maxPackagesDelivering = 1;
  float _currentDonationCurrency = 0;

  Handle<Container> _scene;
  Handle<ConstantsManager> _constantsManager;
  Handle<TimeManager> _timeManager;
  DESCRIBE_AS("LastCollectTime", LastCollectTime, "LastAccumTime", LastAccumTime,
              "LastLocalMediaBuffBuffRemainingTimeSeconds", _lastLocalMediaBuffRemainingTimeSeconds,
              "LastLocalMediaBuffBuffMult", _lastLocalMediaBuffMult, "accumulatedCoins", AccumulatedCoins,
              "LastAdWatchedTime", _lastAdWatchedTime, "DailyDonations", _dailyDonations, "DailyResetTimer",
              _dailyResetTimer, "DonationPackages", DonationPackages, "MaxPackagesDelivering", _maxPackagesDelivering,
              "CurrentDonationCurrency", _currentDonationCurrency, "IsExtra", IsExtra)
};

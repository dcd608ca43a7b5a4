/*
 * Holds the donation pool and the parcels, and tells when the pool may be collected.
 * LastCollectTime starts the player's wait, while LastAccumTime marks how far time has been turned
 * into coins. RegisterManagers must run before anything that asks for the time or the length of
 * the wait.
 */
#include "economy/model/donation_data.h"

#include <algorithm>

#include "app/time/time_manager.h"
#include "content/tables/constants_manager.h"
#include "engine/core/container.h"
#include "engine/core/values.h"

bool DonationData::CollectionAvailable() const { return GetRemainingSecondsToCollect() <= 0 && AccumulatedCoins > 0; }

int32_t DonationData::SecondsSinceLastCollect() const {
  const double seconds = (_timeManager->GetTime() - LastCollectTime).TotalSeconds();
  // A clock that was set back counts as no time, and the cap of a day keeps a very old date within
  // int32.
  return ToInt(std::clamp(seconds, 0.0, 86'400.0));
}

float DonationData::GetRemainingSecondsToCollect() const {
  const float wait = _constantsManager->Donations.DonationTimeBetweenCollection;
  return std::max(wait - static_cast<float>(SecondsSinceLastCollect()), 0.0f);
}

int32_t DonationData::GetClaimableDonations() const { return ToInt(AccumulatedCoins); }

void DonationData::ClaimDonations(int32_t donations) {
  // Subtracted rather than zeroed, so fractions stay: 12.7 less 12 leaves 0.7 in the pool.
  AccumulatedCoins -= static_cast<float>(donations);
  // The wait runs from the last credit, not from now, so it ends together with the next period of
  // coins.
  LastCollectTime = LastAccumTime;
  IsExtra = false;
}

void DonationData::ForceDonationAvailable(int32_t amount) {
  const DateTime now = _timeManager->GetTime();
  // Dated back by the whole wait, so nothing remains of it. LastAccumTime moves to now so that
  // earlier time isn't credited on top of the amount.
  LastCollectTime = now.AddSeconds(-_constantsManager->Donations.DonationTimeBetweenCollection);
  LastAccumTime = now;
  AccumulatedCoins = static_cast<float>(amount);
}

std::shared_ptr<DonationPackageData> DonationData::CreateDelivery(float duration, std::string rewardID,
                                                                  std::string from) {
  const DonationPackageData package{.RewardID = std::move(rewardID), .Duration = duration, .From = std::move(from)};
  return DonationPackages.emplace_back(std::make_shared<DonationPackageData>(package));
}

void DonationData::RemoveDonationPackageData(const DonationPackageData& package) {
  // Compared by address: another parcel with the same contents stays.
  std::erase_if(DonationPackages, [&](const auto& other) { return other.get() == &package; });
}

void DonationData::Clear() {
  LastCollectTime = SerializableDateTime();
  LastAccumTime = LastCollectTime;
  _lastAdWatchedTime = SerializableDateTime(DateTime::MinValue());
  _dailyResetTimer = SerializableDateTime(DateTime::MinValue());
  DonationPackages.clear();
  _dailyDonations.clear();
  AccumulatedCoins = 0;
}

void DonationData::RegisterManagers(Container& scene) {
  _constantsManager = &scene.Get<ConstantsManager>();
  _timeManager = &scene.Get<TimeManager>();
}

void DonationData::AfterLoad() {
  std::erase(DonationPackages, nullptr);
  std::erase(_dailyDonations, nullptr);
}

/*
 * Holds the pool of donated coins with its two clocks, and the list of parcels. The wait for the
 * next collection is worked out from LastCollectTime at each call, so no timer has to be stopped
 * or restarted. Parcels that are ordered by difficulty pass through Send, which finds the
 * duration, and CreateDelivery, which adds them to the list; those that start from a seed first
 * wait for a name. RegisterManagers has to run before anything that needs the time, the constants
 * or the scene.
 */
#include "economy/model/donations/donation_data.h"

#include <algorithm>

#include "app/time/time_manager.h"
#include "content/tables/constants_manager.h"
#include "content/texts/name_manager.h"
#include "economy/model/donations/donation_coin_manager.h"
#include "economy/model/donations/donation_package_manager.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/run/container.h"
#include "engine/core/values/values.h"

// The test is on the raw pool, so a fraction of a coin is enough to pass it.
bool DonationData::CollectionAvailable() const { return GetRemainingSecondsToCollect() <= 0 && AccumulatedCoins > 0; }

int32_t DonationData::SecondsSinceLastCollect() const {
  const double seconds = (_timeManager->GetTime() - LastCollectTime).TotalSeconds();
  // A clock that was set back counts as 0 seconds. Because of the upper bound, a wait of more than
  // 86,400 seconds would never run out.
  return ToInt(std::clamp(seconds, 0.0, 86'400.0));
}

float DonationData::GetRemainingSecondsToCollect() const {
  const float wait = _constantsManager->Donations.DonationTimeBetweenCollection;
  return std::max(wait - static_cast<float>(SecondsSinceLastCollect()), 0.0f);
}

TimeSpan DonationData::GetRemainingTimeToCollect() const {
  const float wait = _constantsManager->Donations.DonationTimeBetweenCollection;
  // This one may go negative: with a wait of 300 seconds and 400 gone it gives -100, where
  // GetRemainingSecondsToCollect gives 0.
  return TimeSpan::FromSeconds(wait - static_cast<float>(SecondsSinceLastCollect()));
}

float DonationData::GetDonationRatePerSecond() const {
  return _scene->Get<DonationCoinManager>().GetOnlineDonationRatePerSecond(true);
}

int32_t DonationData::GetClaimableDonations() const { return ToInt(AccumulatedCoins); }

void DonationData::ClaimDonations(int32_t donations) {
  // Only the claimed sum leaves the pool: 12.7 less 12 keeps 0.7 for the next time. The sum must
  // not exceed the pool, or it falls below zero.
  AccumulatedCoins -= static_cast<float>(donations);
  // The new wait counts from the time up to which coins were added, which may lie before the
  // present moment.
  LastCollectTime = LastAccumTime;
  IsExtra = false;
}

void DonationData::ForceDonationAvailable(int32_t amount) {
  const DateTime now = _timeManager->GetTime();
  // Moved back by one whole wait, so that no seconds remain; the amount then replaces the pool and
  // isn't added to it.
  LastCollectTime = now.AddSeconds(-_constantsManager->Donations.DonationTimeBetweenCollection);
  LastAccumTime = now;
  AccumulatedCoins = static_cast<float>(amount);
}

std::shared_ptr<DonationPackageData> DonationData::CreateDelivery(float duration, std::string rewardID,
                                                                  std::string from) {
  DonationPackageData package{.RewardID = std::move(rewardID), .Duration = duration, .From = std::move(from)};
  package.DonationTime = DateTime::MinValue();  // it reads as ready, until a load brings back the time of now
  // The list and the caller share one object, which lets RemoveDonationPackageData find it by its
  // address.
  return DonationPackages.emplace_back(std::make_shared<DonationPackageData>(package));
}

void DonationData::CreateCustomDonationDelivery(const std::string& name, int32_t difficulty,
                                                const std::string& rewardID, const OnDelivery& onCompleted) {
  Log::Plain(Format("time: {0} rewardID: {1} name: {2}",
                    {_constantsManager->Donations.DonationTimeDifficulty[0], rewardID, name}));
  onCompleted(Send(difficulty, rewardID, name));
}

void DonationData::CreateDonationDelivery(int32_t fromSeed, int32_t difficulty, std::string rewardID,
                                          OnDelivery onCompleted) {
  // Captured by value, since the name may arrive after this method has returned.
  const auto send = [=, this](const std::string& name, const std::string&) {
    CreateCustomDonationDelivery(name, difficulty, rewardID, onCompleted);
  };
  _scene->Get<NameManager>().GetPostFromSeed(fromSeed, {*_scene, send});
}

void DonationData::GenerateDonationDelivery(int32_t fromSeed, int32_t difficulty, OnDelivery onCompleted) {
  const auto send = [=, this](const std::string& name, const std::string&) {
    // Rolled only when the name is there. Difficulty 0 gives quality 0, for which Send makes no
    // parcel and the callback gets null.
    const int32_t quality = _scene->Get<DonationPackageManager>().GenerateDonationPackage(difficulty);
    onCompleted(Send(quality, Format("GENERATE_{0}", {quality}), name));
  };
  _scene->Get<NameManager>().GetPostFromSeed(fromSeed, {*_scene, send});
}

std::shared_ptr<DonationPackageData> DonationData::Send(int32_t quality, std::string rewardID, std::string from) {
  const auto& durations = _constantsManager->Donations.DonationTimeDifficulty;
  // Qualities count from 1 and the list from 0, so quality 2 takes durations[1].
  if (quality < 1 || quality > std::ssize(durations)) return nullptr;
  return CreateDelivery(durations[quality - 1], std::move(rewardID), std::move(from));
}

void DonationData::RemoveDonationPackageData(const DonationPackageData& package) {
  // Compared by address: a copy with equal contents removes nothing.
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
  _scene = &scene;
  _constantsManager = &scene.Get<ConstantsManager>();
  _timeManager = &scene.Get<TimeManager>();
}

void DonationData::AfterLoad() {
  // Entries that are null after a load are dropped, so that readers can dereference the rest.
  std::erase(DonationPackages, nullptr);
  std::erase(_dailyDonations, nullptr);
}

#pragma once
#include <string>

#include "utility/serializable/serializable_date_time.h"

// A parcel that somebody has sent to the sanctuary.
struct DonationPackageData {
  enum class DeliveryState : int32_t { NotStarted, Delivering, ReadyToCollect, Unknown };

  std::string RewardID;               // a reward bundle, or "GENERATE_2" for contents of that quality
  SerializableDateTime DonationTime;  // when it was sent; zero: it wasn't
  float Duration = 0;                 // seconds on its way
  std::string From;

  bool IsBeingDelivered() const { return !DonationTime.IsZero(); }
  int32_t SenderSeed() const { return static_cast<int32_t>(DonationTime.DateTime().Ticks()); }
  bool IsReady(DateTime now) const { return IsBeingDelivered() && DonationTime.DateTime().AddSeconds(Duration) < now; }
  DeliveryState GetDeliveryState(DateTime now) const;
  DESCRIBE_AS("rewardID", RewardID, "donationTime", DonationTime, "duration", Duration, "from", From)
};

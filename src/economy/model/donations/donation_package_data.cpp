/*
 * Works out a parcel's state at a given moment from its sending time and duration.
 */
#include "economy/model/donations/donation_package_data.h"

DonationPackageData::DeliveryState DonationPackageData::GetDeliveryState(DateTime now) const {
  if (!IsBeingDelivered()) return DeliveryState::NotStarted;
  return IsReady(now) ? DeliveryState::ReadyToCollect : DeliveryState::Delivering;
}

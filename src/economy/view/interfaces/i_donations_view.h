/*
 * Declares the events such a window would raise and the calls that would fill it.
 */
#pragma once
#include <cstdint>

#include "ui/buttons/i_button_view.h"
#include "ui/i_view.h"

// Declarations are enough here, as these types appear just in references and handles.
class DonationData;
class DonationsDailyView;
struct DonationPackageData;

// What a window for parcels on their way would offer. The game has none yet.

struct IDonationStubView : virtual IView {
  virtual Handle<IButtonView> GetAcceptButton() const = 0;
};

struct IDonationsView : virtual IView {
  Event<> OnWatchVideoRequested, OnDonationClaimRequested, OnUpgradeDeliveryRequested;
  // These carry the parcel they concern, while the three events above carry nothing.
  Event<const DonationPackageData&> OnOpenDeliveryRequested, OnHurryDeliveryRequested, OnSendDeliveryRequested,
      OnDeliveryInfoRequested;

  virtual void ShowDonations(const DonationData& donations) = 0;
  virtual void SetUpStubs() = 0;
  virtual void AdWatched(bool isWatched) = 0;
  // Hands out the concrete row, so a caller can fill it and listen to it directly.
  virtual Handle<DonationsDailyView> GetDailyView() const = 0;
  virtual Handle<IDonationStubView> GetDonationStubView(int32_t packageNum) const = 0;
  virtual Handle<IButtonView> GetCollectDonationButtonView() const = 0;
};

#pragma once
#include "app/time/time_manager.h"
#include "economy/view/donations/donations_daily_view.h"

// Fills the row of daily parcels beside it with one of each look: collected, ready, and a minute away.
class DailyParcelSamples : public Component {
 public:
  void OnStart() override {
    const DateTime sent = GetContainer().Get<TimeManager>().GetTime().AddSeconds(-100);
    for (const auto& [rewardID, duration] : {std::pair{"", 0.f}, {"GENERATE_1", 60.f}, {"GENERATE_2", 160.f}})
      Owner().Get<DonationsDailyView>()->CreateDailyParcel(std::make_shared<DonationPackageData>(
          DonationPackageData{rewardID, SerializableDateTime(sent), duration, "Otis"}));
  }
  DESCRIBE()
};

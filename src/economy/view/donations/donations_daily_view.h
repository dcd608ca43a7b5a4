/*
 * Fills a row with parcel views and gathers their collect requests into a single event. The
 * installer binds the factory that makes the views, so it must have run before the first
 * CreateDailyParcel.
 */
#pragma once
#include "economy/view/donations/daily_package_view.h"

// The row of the day's parcels. No window of the game shows it: `build/drive --scene DonationsUI`.
class DonationsDailyView : public Component, public virtual IView {
 public:
  Event<const DonationPackageData&> OnCollectRequested;

  void CreateDailyParcel(DailyPackageView::Parcel parcel) {
    const auto view = GetContainer().Get<DailyPackageView::Factory>()(std::move(parcel), Owner());
    view->OnCollectRequested.Add(*this, [this](const DonationPackageData& wanted) { OnCollectRequested(wanted); });
  }
  // Destroys all children of the owner, not just the parcels' views.
  void Reset() { Owner().DestroyChildren(); }
  void DestroySelf() override { Owner().Destroy(); }
  DESCRIBE()
};

class ViewInstaller_DonationsUI : public Installer {
 public:
  void Install(Container& container) override {
    // The factory reads _dailyPackage through this, so the installer must live as long as the
    // factory is in use. The parcel is set before the view is handed out, since a view without one
    // shows itself as collected.
    _factory = {[this](DailyPackageView::Parcel parcel, Object& parent) {
      const auto view = _dailyPackage.Copy(parent).Get<DailyPackageView>();
      view->SetParcel(std::move(parcel));
      return view;
    }};
    container.BindInstance(_factory);
  }

 private:
  Template _dailyPackage;
  DailyPackageView::Factory _factory;
  DESCRIBE(_dailyPackage)
};

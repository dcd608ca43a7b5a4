#pragma once
#include "ui/purchase/i_popup_speedup_view.h"
#include "ui/purchase/purchase.h"

// Ends a timer of the kitchen or the workshop for gems, or shortens it for a video. The caller changes the timer.
class SpeedupPurchase : public Purchase {
 public:
  struct Offer {
    DateTime ExpireTime;
    Callback<DateTime> OnAdWatched;  // with the new end
    Callback<> OnInstantSelected;
    std::function<void(IPopupSpeedupView&)> ShowIcon;
  };

  SpeedupPurchase(Container& container, Offer offer)
      : Purchase(container, UIScene::PopupSpeedupUI), _offer(std::move(offer)) {}

  void Open() override;
  bool HasBuyer() const override { return static_cast<bool>(_offer.OnInstantSelected); }

 private:
  void Fill(IPopupSpeedupView& view);
  void FinishNow();
  void Shorten();
  void ReportTap() const;

  Offer _offer;
};

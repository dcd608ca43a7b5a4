#pragma once
#include "ui/purchase/i_popup_speedup_view.h"
#include "ui/purchase/purchase.h"

// Ends a timer of the kitchen or the workshop for gems, or shortens it for a video. The caller changes the timer.
class SpeedupPurchase : public Purchase {
 public:
  struct Offer {
    DateTime ExpireTime;
    Callback<DateTime> OnAdWatched;  // with the new end
    std::function<void(IPopupSpeedupView&)> ShowIcon;
  };

  SpeedupPurchase(Container& container, Offer offer, Callback<> onFinished)
      : Purchase(container, UIScene::PopupSpeedupUI, std::move(onFinished)), _offer(std::move(offer)) {}

  void Open() override;

 private:
  void Fill(IPopupSpeedupView& view);
  void FinishNow();
  void Shorten();
  void ReportTap() const;

  Offer _offer;
};

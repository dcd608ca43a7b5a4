#pragma once
#include "app/controllers/controller_base.h"
#include "events/bakeoff/controller/zurude_pass_purchase.h"
#include "events/bakeoff/view/interfaces/i_end_purchase_view.h"
#include "events/common/controller/event_window.h"
#include "ui/popups/popup_visit.h"

// Offers the pass: half-way, a day before the end and after it. The offer waits through one trip to the shop.
class CinnamonBunEventEndPurchaseController : public ControllerBase {
 public:
  CinnamonBunEventEndPurchaseController(Container& container, CinnamonBunEvent& event, std::string message);

  Event<> OnShown;  // its turn may come long after it was made

  std::vector<RewardBundleItem> GetZurudePassRewards() const;  // up to the tier in progress
  void ClaimZurudePassRewards();

 private:
  void SetupViews() override;
  void TakeView(const Handle<IEndPurchaseView>& view);
  void GoToShop();
  void CloseWindow();
  void CleanupViews() override { CloseWindow(); }

  Container& _container;
  CinnamonBunEvent& _event;
  std::string _message;  // a key
  EventWindow<IEndPurchaseView> _window;
  PopupVisit _visit, _return;  // of the offer, and of the player from the shop
  ZurudePassPurchase _purchase;
  bool _hasBeenToShop = false;
};

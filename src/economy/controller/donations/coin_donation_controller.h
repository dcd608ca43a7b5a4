#pragma once
#include <functional>
#include <string>

#include "economy/view/interfaces/i_coin_donation_view.h"
#include "ui/window_controller.h"

class DonationData;
class GameCurrencies;
class IPopupController;
struct DonationConstants;

// The donation panel: what is in the pool and how fast it fills. The player may double it for a video or triple it
// for gems, once. Whoever opened it pays the pool.
class CoinDonationController : public WindowController<ICoinDonationView> {
 public:
  using Factory = std::function<std::shared_ptr<CoinDonationController>(DonationWindow window)>;
  CoinDonationController(Container& container, DonationWindow window);

  Event<> OnCollectRequested;  // also when it is closed with a multiplied pool

  void SetWindow(DonationWindow window) { _view->SetWindow(window); }
  void LateUpdateController() override { UpdatePanelInfo(); }

 private:
  void Fill(ICoinDonationView& view) override;
  void UpdatePanelInfo();
  void ShowRate();
  bool IfMultiplePossible() const;
  int32_t TripleCost() const;
  void HandleAdX2Request();
  void HandleHCX3Request();
  void Multiply(int32_t times);
  void HandleGoShopRequest() { GoToShop("SC"); }
  void GoToShop(std::string tab);
  void Close() override;

  Container& _container;
  IPopupController& _popupController;
  DonationData& _donationData;
  const GameCurrencies& _currencies;
  const DonationConstants& _constants;
  const DonationWindow _windowIndex;
  bool _isMultiplied = false, _isSlowUpdating = false;
};

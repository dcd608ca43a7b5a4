#pragma once
#include <string>

#include "app/controllers/controller_base.h"
#include "economy/view/interfaces/i_coin_donation_view.h"

class DonationData;
class GameCurrencies;
class IPopupController;
class ISceneLoader;
struct DonationConstants;

// The donation panel: what is in the pool and how fast it fills. The player may double it for a video or triple it
// for gems, once. Whoever opened it pays the pool.
class CoinDonationController : public ControllerBase {
 public:
  struct Factory : std::function<std::shared_ptr<CoinDonationController>(DonationWindow window)> {
    using function::function;
  };
  CoinDonationController(Container& container, DonationWindow window);

  Event<> OnCollectRequested;  // also when it is closed with a multiplied pool

  void SetWindow(DonationWindow window) { _view->SetWindow(window); }
  void LateUpdateController() override { UpdatePanelInfo(); }

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void OnViewLoaded(const Handle<ICoinDonationView>& view);
  void UpdatePanelInfo();
  void ShowRate();
  bool IfMultiplePossible() const;
  int32_t TripleCost() const;
  void HandleAdX2Request();
  void HandleHCX3Request();
  void Multiply(int32_t times);
  void HandleGoShopRequest() { GoToShop("SC"); }
  void GoToShop(std::string tab);
  void Close();

  Container& _container;
  ISceneLoader& _sceneLoader;
  IPopupController& _popupController;
  DonationData& _donationData;
  const GameCurrencies& _currencies;
  const DonationConstants& _constants;
  const DonationWindow _windowIndex;
  Handle<ICoinDonationView> _view;
  bool _isMultiplied = false, _isSlowUpdating = false;
};

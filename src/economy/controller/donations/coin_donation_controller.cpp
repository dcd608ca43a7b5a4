/*
 * Reads the pool, the room for coins and the rate afresh at each late update and picks the display
 * from them. A multiplication changes the pool itself and then lets the view count up slowly,
 * while the regular display holds back. Collecting is only raised as an event, by the view or by
 * Close.
 */
#include "economy/controller/donations/coin_donation_controller.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "content/tables/constants_manager.h"
#include "economy/model/currencies/hard_currency_manager.h"
#include "services/model/videos/video_ad_player.h"
#include "ui/hud/input_controller.h"
#include "ui/i_popup_controller.h"

CoinDonationController::CoinDonationController(Container& container, DonationWindow window)
    : WindowController(container, UIScene::CoinDonationUI, "CoinDonationUI"),
      _container(container),
      _popupController(container.Get<IPopupController>()),
      _donationData(container.Get<GameServerData>().DonationData),
      _currencies(container.Get<GameServerData>().Currencies),
      _constants(container.Get<ConstantsManager>().Donations),
      _windowIndex(window) {}

void CoinDonationController::Fill(ICoinDonationView& view) {
  SetWindow(_windowIndex);
  view.OnCollectRequested.Add(*this, [this] { OnCollectRequested(); });
  view.OnAdX2Requested.Add<&CoinDonationController::HandleAdX2Request>(*this);
  view.OnHCX3Requested.Add<&CoinDonationController::HandleHCX3Request>(*this);
  view.OnGoShopRequested.Add<&CoinDonationController::HandleGoShopRequest>(*this);
  // The buttons follow the room for coins at the moment of opening; the handlers test it again, as
  // it may change while the panel is open.
  view.ActiveMultiplyButtons(IfMultiplePossible(), IfMultiplePossible());
  _container.Get<InputController>().OnMenuOpened.Add(*this, [this](ButtonIDs) { Close(); });
  UpdatePanelInfo();
}

void CoinDonationController::UpdatePanelInfo() {
  if (!_view) return;
  // A multiplied pool would drive TripleCost up, so the price is left as it was before.
  if (!_isMultiplied) _view->SetHCCost(TripleCost());
  const int32_t coins = _donationData.GetClaimableDonations(), space = _currencies.RemainingSCSpace();
  const bool hasShop = _windowIndex != DonationWindow::CollectWithoutShop;
  // With no room at all the panel shows capped. With 80 coins for a room of 50 it does so only
  // where there is no shop to go to.
  if (space == 0 || (space < coins && !hasShop)) {
    _view->SetDonationCappedDisplay();
    if (!hasShop) _view->HideShopButton();
  } else if (coins == 0) {
    _view->SetNoDonationDisplay();
    ShowRate();
  } else if (!_isSlowUpdating) {
    ShowRate();
    // Left out during the slow count, which this would cut short by jumping to the final amount.
    _view->UpdateAccumulatedCoin(coins);
  }
}

void CoinDonationController::ShowRate() {
  const float period = _constants.DonationTimeBetweenCollection;
  const double coins = _donationData.GetDonationRatePerSecond() * period;
  // Rounds to one decimal by way of tenths: 12.34 becomes 123 and then 12.3.
  _view->UpdateCoinRate(RoundToInt(coins * 10) / 10.0, 0, ToInt(period));
}

// --- multiplying

bool CoinDonationController::IfMultiplePossible() const { return _currencies.RemainingSCSpace() > 0; }

// It grows with the box: what it adds never buys more hard currency than it costs.
int32_t CoinDonationController::TripleCost() const {
  // Tripling adds twice the pool, hence the 2.0: 500 coins at 100 coins per gem cost 10. For a
  // small pool the constant is the lowest price.
  return std::max(_constants.DonationX3Cost,
                  ToInt(2.0 * _donationData.GetClaimableDonations() / _constants.DonationX3CoinsPerHC));
}

void CoinDonationController::HandleAdX2Request() {
  auto& videos = _container.Get<VideoAdPlayer>();
  if (!IfMultiplePossible()) return _popupController.ShowCoinWillCap();
  if (!videos.IsVideoAvailable()) return _popupController.ShowAdNotReady();
  const auto doubleIfWatched = [this](const VideoEventArgs& video) {
    // Tested when the video ends, because the pool may have been multiplied for gems since it was
    // asked for.
    if (video.ShouldGiveReward && !_isMultiplied) Multiply(2);
  };
  videos.ShowVideo({*this, doubleIfWatched}, "DoubleCoinDonations");
}

void CoinDonationController::HandleHCX3Request() {
  auto& gems = _container.Get<HardCurrencyManager>();
  const int32_t cost = TripleCost();
  if (!gems.CanAfford(cost))
    return _popupController.ShowNotEnoughHC(UIScene::CoinDonationUI, _view, {*this, [this] { GoToShop("HC"); }});
  if (!IfMultiplePossible()) return _popupController.ShowCoinWillCap();
  // Spent only after both refusals are ruled out, so a player who is turned away loses nothing.
  gems.SpendHC(cost, "3xDonation");
  Multiply(3);
}

void CoinDonationController::Multiply(int32_t times) {
  // Read before the pool is multiplied, as the view counts up from it: 40 tripled runs from 40 to
  // 120.
  const int32_t from = _donationData.GetClaimableDonations();
  _donationData.TimesDonationAvailableAmount(times);
  _donationData.IsExtra = _isMultiplied = _isSlowUpdating = true;
  _view->ExtraSucceeded(times);
  _view->SlowUpdateExtraCoin(from, ToInt(static_cast<double>(from) * times),
                             {*this, [this] { _isSlowUpdating = false; }});
}

// --- leaving

void CoinDonationController::GoToShop(std::string tab) {
  // Fetched before Close, which may end this controller, so that no member is read afterwards.
  auto& hud = _container.Get<InputController>();
  Close();
  hud.TriggerButton(ButtonIDs::SHOP, {.SubMenu = std::move(tab)});
}

// A collection ends this controller by itself.
void CoinDonationController::Close() {
  // Holds this object until the method returns; a listener may let go of it, and IsDestroyed would
  // then read freed memory.
  const auto self = shared_from_this();
  // The flag falls before the event goes out, so a Close that comes back from the collection
  // doesn't collect twice.
  if (std::exchange(_isMultiplied, false)) OnCollectRequested();
  if (!IsDestroyed()) OnCloseRequested();
}

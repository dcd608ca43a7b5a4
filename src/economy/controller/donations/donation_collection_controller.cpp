#include "economy/controller/donations/donation_collection_controller.h"

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "economy/controller/currencies/main_currency_controller.h"
#include "economy/controller/donations/coin_donation_controller.h"
#include "economy/model/i_reward_manager.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "ui/hud/button_manager.h"

DonationCollectionController::DonationCollectionController(Container& container)
    : _container(container),
      _donationData(container.Get<GameServerData>().DonationData),
      _currencies(container.Get<GameServerData>().Currencies),
      _buttonManager(container.Get<ButtonManager>()) {}

void DonationCollectionController::SetupViews() {
  _buttonManager.OnActiveButtonsChanged.Add(*this, [this](ButtonIDs) { ResetVisibility(); });
}

void DonationCollectionController::SetView(Handle<IZoneActionSpotDonationCollectView> view) {
  _view = std::move(view);
  _view->OnButtonTap.Add<&DonationCollectionController::HandleButtonTap>(*this);
  ResetVisibility();
  AvoidCheatingInitCheck();
}

bool DonationCollectionController::IsActive() const { return _buttonManager.IsButtonActive(ButtonIDs::DONATION); }

void DonationCollectionController::ResetVisibility() {
  if (_view) _view->SetVisible(IsActive());
}

// A pool that was left multiplied can't be multiplied again.
void DonationCollectionController::AvoidCheatingInitCheck() {
  if (_donationData.IsExtra) Pay({});
}

// --- the panel

void DonationCollectionController::HandleButtonTap(IButtonView&) {
  _container.Get<IAudioInterface>().PlayOneShot("event:/SFX/Rewards/ComputerInteract");
  HandleOnCheckInfoRequested();
}

void DonationCollectionController::HandleOnCheckInfoRequested() {
  if (IsActive() && !_panel) SetupCoinDonationController();
}

void DonationCollectionController::SetupCoinDonationController() {
  const auto panel = _container.Get<CoinDonationController::Factory>()(DonationWindow::Collect);
  _panel = panel.get();
  panel->OnCollectRequested.Add<&DonationCollectionController::HandleCollectRequest>(*this);
  panel->OnCloseRequested.Add<&DonationCollectionController::ClosePanel>(*this);
  InitialiseChildController(*panel);
}

void DonationCollectionController::ClosePanel() {
  if (_panel) _panel->Destroy();
}

// --- collecting

void DonationCollectionController::HandleCollectRequest() {
  if (Collect()) ClosePanel();
}

bool DonationCollectionController::Collect() {
  auto& interactions = _container.Get<InteractionEventManager>();
  interactions.ObserveInteraction(InteractionIDs::COLLECT_DONATIONS, 1);
  _view->PlayCollectAnimation();
  interactions.ObserveInteraction(InteractionIDs::COLLECT_SC_DONATION, _donationData.GetClaimableDonations());
  const auto flyIn = [this, before = _currencies.SoftCurrency()] {
    if (const auto counter = CoinCounter())
      counter->UpdateScore("", before, _currencies.SoftCurrency(), _currencies.SoftCurrencyCap(),
                           _view->GetTransform().Position());
  };
  return Pay({*this, flyIn});
}

// False when there is nothing to pay.
bool DonationCollectionController::Pay(Callback<> onPaid) {
  if (const auto counter = CoinCounter(); counter && _currencies.RemainingSCSpace() == 0)
    counter->ShowFullDisplay(_view->GetTransform().Position());
  const int32_t coins = _donationData.GetClaimableDonations();
  if (coins == 0) return false;
  _donationData.ClaimDonations(coins);
  _currencies.CollectingWay = CurrencySource::CoinDonation;
  _container.Get<IRewardManager>().GiveReward(RewardTypes::SC, "ignored", coins, RewardDisplayParams::None(), onPaid);
  return true;
}

Handle<IScoreView> DonationCollectionController::CoinCounter() const {
  return _container.Get<MainCurrencyController>().GetScoreView(RewardTypes::SC);
}

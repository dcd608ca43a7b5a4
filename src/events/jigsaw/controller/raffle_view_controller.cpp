/*
 * Sells raffle tickets and has the window play the draw. The window's scene loads first, and
 * TakeView connects its buttons once the view is there. A purchase holds the currency counters,
 * collects the prizes and starts the animation; OnRewardsShown or the cleanup lets the counters go
 * again.
 */
#include "events/jigsaw/controller/raffle_view_controller.h"

#include "economy/controller/currencies/main_currency_controller.h"
#include "events/jigsaw/controller/jigsaw_and_raffle_event.h"
#include "events/jigsaw/model/raffle_manager.h"

RaffleViewController::RaffleViewController(Container& container)
    : _raffleManager(container.Get<RaffleManager>()),
      _event(container.Get<JigsawAndRaffleEvent>()),
      _counters(&container.Get<MainCurrencyController>()),
      _window(container.Get<ISceneLoader>(), _event.EventRaffleUIScene, _event.EventContractName()) {}

void RaffleViewController::SetupViews() {
  _window.Open({*this, [this](auto view) { TakeView(view); }});
}

void RaffleViewController::TakeView(const Handle<IRaffleView>& view) {
  _view = view;
  // Without a view there is nothing to show, so the controller asks to be closed.
  if (!view) return OnCloseRequested();
  view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  view->OnRaffleRequested.Add(*this, [this] { BuyTickets(1); });
  view->OnMultiRaffleRequested.Add(*this, [this] { BuyTickets(IRaffleView::MultiRaffleCount); });
  view->OnRewardsShown.Add(*this, [this] { HoldCounters(false); });
  view->OnEarnCouponsClicked.Add<&RaffleViewController::EarnCoupons>(*this);
}

void RaffleViewController::BuyTickets(int32_t count) {
  if (!_raffleManager.CanAffordRaffle(count)) return _view->ShowNotEnoughCoupons();
  HoldCounters(true);  // the prizes are paid at once, but the drum is to show them first
  std::vector<RewardBundleItem> rewards;
  bool isRare = false;
  int32_t drawn = 0;
  for (; drawn < count; ++drawn) {
    const auto ticket = _raffleManager.PurchaseRaffleTicket();
    // A purchase can still fail part of the way: if five are asked for and the third fails, the
    // two already drawn are shown.
    if (!ticket) break;
    rewards.insert(rewards.end(), ticket->Rewards.begin(), ticket->Rewards.end());
    isRare |= !ticket->IsRepeatable;
  }
  // No animation will run, so OnRewardsShown can't be relied on to release the counters.
  if (drawn == 0) return HoldCounters(false);
  _view->SetRewards(std::move(rewards));
  _view->SetRare(isRare);
  _view->PlayRaffleAnimation();
}

void RaffleViewController::EarnCoupons() {
  _event.ShowTodos();
  OnCloseRequested();
}

void RaffleViewController::HoldCounters(bool isHeld) const {
  if (_counters) _counters->HoldCounters(isHeld);
}

void RaffleViewController::CleanupViews() {
  // The window may close in the middle of a draw, before OnRewardsShown.
  HoldCounters(false);
  _window.Close();
}

/*
 * Leads a dig from the tap to the reward. The tap picks the spot and starts the view's sequence;
 * from there the view's events drive the rest, first the payment and the reward, then whatever was
 * queued for the end. Count, cost and rewards are asked of the dig controller each time, so
 * RefreshUI shows the day as it stands, also after a reset.
 */
#include "economy/controller/dig/lucky_dig_window_controller.h"

#include "app/state/game_server_data.h"
#include "economy/controller/currencies/hc_controller.h"
#include "economy/controller/dig/lucky_dig_controller.h"
#include "economy/model/currencies/hard_currency_manager.h"
#include "engine/core/log/log.h"
#include "ui/i_popup_controller.h"

LuckyDigWindowController::LuckyDigWindowController(Container& container)
    : WindowController(container, UIScene::LuckyDigUI, "LuckyDigUI"),
      _container(container),
      _luckyDig(container.Get<LuckyDigController>()),
      _hardCurrencyManager(container.Get<HardCurrencyManager>()) {}

void LuckyDigWindowController::Fill(ILuckyDigWindowView& view) {
  view.OnFreeDigButtonTapped.Add<&LuckyDigWindowController::HandleFreeDig>(*this);
  view.OnPaidDigButtonTapped.Add<&LuckyDigWindowController::HandlePaidDig>(*this);
  view.OnDigAnimationStarted.Add(*this, [this] { _animationInProgress = true; });
  view.OnShouldGiveDigReward.Add<&LuckyDigWindowController::HandleShouldGiveReward>(*this);
  view.OnDigSequenceFinished.Add<&LuckyDigWindowController::HandleSequenceFinished>(*this);
  RefreshUI();
}

void LuckyDigWindowController::RefreshUI() {
  // A reset may call this while the window has no view yet.
  if (!_view) return;
  const bool isFirst = _container.Get<GameServerData>().GameplayData.LuckyDigData.DigCount == 0;
  _view->SetupUI(isFirst, _luckyDig.GetDigsRemainingCount(), _luckyDig.GetCurrentCost());
  ShowMounds();
}

void LuckyDigWindowController::ShowMounds() {
  for (int32_t index = 0; index < LuckyDigBoard::REWARD_COUNT; ++index)
    _view->SetupDigMound(index, _luckyDig.GetRewardForIndex(index));
}

// --- one dig

void LuckyDigWindowController::HandleFreeDig() {
  if (!_luckyDig.HasDigAvailable() || !_luckyDig.CanPlayVideo()) return;
  _luckyDig.PlayVideo({*this, [this](bool isWatched) {
                         if (!isWatched) return Log::Plain("LuckyDigWindowController epic video fail compilation");
                         Log::Plain("LuckyDigWindowController video success");
                         StartDig(DigCost::Free);
                       }});
}

void LuckyDigWindowController::HandlePaidDig() {
  if (!_luckyDig.HasDigAvailable()) return;
  const int32_t cost = _luckyDig.GetCurrentCost();
  if (!_hardCurrencyManager.CanAfford(cost))
    return _container.Get<IPopupController>().ShowNotEnoughHC(UIScene::LuckyDigUI, _view);
  // Nothing is spent here: with 100 gems and a cost of 30 the counter is told 70, while the
  // balance stays at 100 until the reward is uncovered.
  _container.Get<HCController>().FakeScoreUpdate(_container.Get<GameServerData>().Currencies.HardCurrency() - cost);
  StartDig(DigCost::HC);
}

void LuckyDigWindowController::StartDig(DigCost cost) {
  _currentCost = cost;
  _currentDigIndex = _luckyDig.GetNextRewardIndex();
  _view->StartDigSequenceForIndex(_currentDigIndex);
}

void LuckyDigWindowController::HandleShouldGiveReward() {
  const int32_t index = std::exchange(_currentDigIndex, -1);
  // Payment comes before the reward, because giving it raises DigCount and with it the cost. If
  // the payment fails, there is no reward and the dig doesn't count.
  if (_currentCost == DigCost::Free || TryPay()) _luckyDig.GiveRewardForIndex(index);
  ShowMounds();
}

bool LuckyDigWindowController::TryPay() {
  const int32_t cost = _luckyDig.GetCurrentCost();
  // Asked again, since the animation lies between the tap and the payment and the gems may have
  // gone elsewhere.
  if (!_hardCurrencyManager.CanAfford(cost)) return false;
  _hardCurrencyManager.SpendHC(cost, "Dig Attempt");
  return true;
}

// What was waiting may end this controller.
void LuckyDigWindowController::HandleSequenceFinished() {
  // The flag must fall before the queue runs: a waiting close or reset tests it and would
  // otherwise queue itself again.
  _animationInProgress = false;
  RefreshUI();
  // The loop runs over a list taken out of the member, so an action may queue more or end this
  // controller without disturbing it.
  for (const Callback<>& action : std::exchange(_readyToReset, {})) action();
}

void LuckyDigWindowController::CleanupViews() {
  WindowController::CleanupViews();
  // When the dig controller is itself being destroyed, its entrance needs no new status.
  if (!_luckyDig.IsDestroyed()) _luckyDig.UpdateEntranceDisplayForStatus();
}

/*
 * Checks whether a player is due the beta gift, offers it in a prompt and pays it on acceptance; a
 * player who is not due goes straight on to the callback.
 */
#include "economy/controller/beta_gift/beta_reward_manager.h"

#include "app/state/game_server_data.h"
#include "economy/model/i_reward_manager.h"
#include "platform/accounts/player_account_manager.h"
#include "ui/popups/popup_controller.h"

namespace {

constexpr uint32_t PublicLaunch = 1628294400;  // 7 August 2021, 00:00 UTC

}  // namespace

BetaRewardManager::BetaRewardManager(Container& container)
    : _popupController(container.Get<PopupController>()),
      _gameServerData(container.Get<GameServerData>()),
      _rewardManager(container.Get<IRewardManager>()),
      _playerAccountManager(container.Get<PlayerAccountManager>()) {}

bool BetaRewardManager::RunBetaRewardCheck(const Callback<>& onCompleteAction) {
  if (!IsDue()) {
    onCompleteAction();
    return false;
  }
  const auto accept = [this, onCompleteAction] {
    // Set before the payment, so a check made while the reward is being given does not offer it
    // again.
    _gameServerData.SanctuaryData.BetaRewarded = true;
    _rewardManager.GiveReward("BETA_REWARDS", std::nullopt, onCompleteAction);
  };
  _popupController.ShowBetaRewardPrompt({*this, accept});
  return true;
}

bool BetaRewardManager::IsDue() const {
  // An open popup only puts the offer off: the flag stays unset, and a later check can still make
  // it.
  if (_gameServerData.SanctuaryData.BetaRewarded || _popupController.IsPopupOpen()) return false;
  const auto record = _playerAccountManager.UserGameData();
  return record && record->created_on < PublicLaunch;
}

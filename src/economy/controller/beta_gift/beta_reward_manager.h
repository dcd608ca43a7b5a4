#pragma once
#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"

class GameServerData;
class IRewardManager;
class PlayerAccountManager;
class PopupController;

// A thank-you, once, for those whose account is older than the public launch.
//
//   _betaRewardManager.RunBetaRewardCheck({*this, [this] { GoOnStarting(); }});
class BetaRewardManager : public Tracked {
 public:
  explicit BetaRewardManager(Container& container);

  // True when the gift is offered: the action then runs once it is paid, else at once.
  bool RunBetaRewardCheck(const Callback<>& onCompleteAction);

 private:
  bool IsDue() const;

  PopupController& _popupController;
  GameServerData& _gameServerData;
  IRewardManager& _rewardManager;
  PlayerAccountManager& _playerAccountManager;
};

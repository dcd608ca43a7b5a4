#pragma once
#include <functional>

#include "profile/view/interfaces/i_manage_privacy_ui_view.h"
#include "ui/window_controller.h"

class AnalyticsManager;
class GameServerData;
class LoginManager;
class PlayerAccountManager;
class RewardedVideoManager;

// Asks whether data may be shared for advertising and analytics, and tells all whom it concerns.
class ManagePrivacyUIController : public WindowController<IManagePrivacyUIView> {
 public:
  using Factory = std::function<std::shared_ptr<ManagePrivacyUIController>()>;

  explicit ManagePrivacyUIController(Container& container);

 private:
  void Fill(IManagePrivacyUIView& view) override;
  void Choose(bool allow);

  PlayerAccountManager& _playerAccountManager;
  LoginManager& _loginManager;
  GameServerData& _gameServerData;
  RewardedVideoManager& _rewardedVideoManager;
  AnalyticsManager& _analyticsManager;
};

/*
 * Takes the player's yes or no on data sharing and applies it in one pass: to the account, to both
 * saves, and to the video and analytics services. Both buttons lead to Choose, so a refusal is
 * stored and passed on just as a consent is.
 */
#include "profile/controller/settings/manage_privacy_ui_controller.h"

#include "app/analytics/analytics_manager.h"
#include "app/state/game_server_data.h"
#include "platform/accounts/login_manager.h"
#include "platform/accounts/player_account_manager.h"
#include "services/model/videos/rewarded_video_manager.h"

ManagePrivacyUIController::ManagePrivacyUIController(Container& container)
    : WindowController(container, UIScene::ManagePrivacyUI, "ManagePrivacyUI"),
      _playerAccountManager(container.Get<PlayerAccountManager>()),
      _loginManager(container.Get<LoginManager>()),
      _gameServerData(container.Get<GameServerData>()),
      _rewardedVideoManager(container.Get<RewardedVideoManager>()),
      _analyticsManager(container.Get<AnalyticsManager>()) {}

void ManagePrivacyUIController::Fill(IManagePrivacyUIView& view) {
  view.OnAllowTapped.Add(*this, [this] { Choose(true); });
  view.OnDenyTapped.Add(*this, [this] { Choose(false); });
}

void ManagePrivacyUIController::Choose(bool allow) {
  // Has to come first, as the account information saved next is read from the same manager.
  _playerAccountManager.SetAllowDataSharing(allow);
  // A build that saves locally finds it there; elsewhere it goes with the saved game.
  _loginManager.SaveLocalAccountInformation(*_playerAccountManager.AccountInformation);
  _gameServerData.SaveState(false);
  _rewardedVideoManager.ApplyDataSharingConsent(allow);
  _analyticsManager.ApplyAllowAdPersonalizationSignals(allow);
  // Comes last: the owner answers this by destroying the controller.
  OnCloseRequested();
}

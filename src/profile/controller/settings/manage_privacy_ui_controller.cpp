#include "profile/controller/settings/manage_privacy_ui_controller.h"

#include "app/analytics/analytics_manager.h"
#include "platform/accounts/player_account_manager.h"
#include "profile/view/interfaces/i_manage_privacy_ui_view.h"
#include "services/model/videos/rewarded_video_manager.h"
#include "ui/scenes/i_scene_loader.h"

ManagePrivacyUIController::ManagePrivacyUIController(Container& container)
    : _sceneLoader(container.Get<ISceneLoader>()),
      _playerAccountManager(container.Get<PlayerAccountManager>()),
      _rewardedVideoManager(container.Get<RewardedVideoManager>()),
      _analyticsManager(container.Get<AnalyticsManager>()) {}

void ManagePrivacyUIController::SetupViews() {
  _sceneLoader.LoadUIAsync<IManagePrivacyUIView>(UIScene::ManagePrivacyUI, "ManagePrivacyUI",
                                                 {*this, [this](const auto& view) { OnViewLoaded(view); }}, true);
}

void ManagePrivacyUIController::OnViewLoaded(const Handle<IManagePrivacyUIView>& view) {
  if (!view) return OnCloseRequested();
  _view = view;
  view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  view->OnAllowTapped.Add(*this, [this] { Choose(true); });
  view->OnDenyTapped.Add(*this, [this] { Choose(false); });
}

void ManagePrivacyUIController::Choose(bool allow) {
  _playerAccountManager.SetAllowDataSharing(allow);
  _rewardedVideoManager.ApplyDataSharingConsent(allow);
  _analyticsManager.ApplyAllowAdPersonalizationSignals(allow);
  OnCloseRequested();
}

void ManagePrivacyUIController::CleanupViews() {
  _sceneLoader.UnloadUIAsync(UIScene::ManagePrivacyUI, std::exchange(_view, nullptr));
}

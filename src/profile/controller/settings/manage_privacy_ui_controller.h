#pragma once
#include "app/controllers/controller_base.h"

class AnalyticsManager;
class ISceneLoader;
class PlayerAccountManager;
class RewardedVideoManager;
struct IManagePrivacyUIView;

// Asks whether data may be shared for advertising and analytics, and tells all whom it concerns.
class ManagePrivacyUIController : public ControllerBase {
 public:
  struct Factory : std::function<std::shared_ptr<ManagePrivacyUIController>()> {
    using function::function;
  };

  explicit ManagePrivacyUIController(Container& container);

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void OnViewLoaded(const Handle<IManagePrivacyUIView>& view);
  void Choose(bool allow);

  ISceneLoader& _sceneLoader;
  PlayerAccountManager& _playerAccountManager;
  RewardedVideoManager& _rewardedVideoManager;
  AnalyticsManager& _analyticsManager;
  Handle<IManagePrivacyUIView> _view;
};

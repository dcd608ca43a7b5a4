#pragma once
#include <optional>
#include <string>

#include "app/controllers/controller_base.h"
#include "economy/model/rewards/reward_display_params.h"
#include "events/loginbonus/view/interfaces/i_login_bonus_ui_view.h"

class ISceneLoader;
class LoginBonusEvent;
class LoginBonusPanelViewController;

// The window in which a day is claimed. The claim plays by itself; then the window can be closed.
class LoginBonusViewController : public ControllerBase {
 public:
  LoginBonusViewController(Container& container, LoginBonusEvent& event);

  std::string GuidanceID;  // who speaks after the claim, or nobody
  Event<> OnCollectRewardRequested;

  std::optional<RewardDisplayParams> GetRewardDisplayParamsForIndex(int32_t index) const;

 private:
  void SetupViews() override;
  void TakeView(Handle<ILoginBonusUIView> view);
  void HandleRewardSequenceFinished();
  void CleanupViews() override;

  Container& _container;
  ISceneLoader& _sceneLoader;
  LoginBonusEvent& _event;
  Handle<ILoginBonusUIView> _view;
  Handle<LoginBonusPanelViewController> _panelController;
};

#pragma once
#include <string>

#include "app/controllers/controller_base.h"
#include "ui/popups/popup_visit.h"

class LoginBonusEvent;
class LoginBonusViewController;
struct INoticeBoardController;

// The login bonus while it runs in a scene: its tab on the board, and on arrival in the sanctuary the day's claim.
class LoginBonusMasterController : public ControllerBase {
 public:
  LoginBonusMasterController(Container& container, LoginBonusEvent& event);

 private:
  void SetupController() override;
  void SetupViews() override;
  bool IsClaimDue() const;
  void BeginClaim();
  void ShowEventUI(std::string afterCollectGuidanceID);
  void HandleCloseUI();
  void CollectReward();
  void CleanupController() override;

  Container& _container;
  LoginBonusEvent& _event;
  INoticeBoardController& _noticeBoard;
  Handle<LoginBonusViewController> _viewController;
  PopupVisit _visit;
};

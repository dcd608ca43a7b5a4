#pragma once
#include <string>

#include "app/controllers/controller_base.h"
#include "economy/view/interfaces/i_coupon_window_view.h"

class AnalyticsManager;
class InputController;
class IPopupController;
class ISceneLoader;
class PlatformServer;
class ServerMailController;
struct ReturnedData;

// Sends the codes that the player types to the server and tells its answers. What a code brings comes by mail.
//
//   _couponWindowController.OpenWindow();
class CouponWindowController : public ControllerBase {
 public:
  explicit CouponWindowController(Container& container);

  void OpenWindow();  // nothing happens while it is open or on its way

 protected:
  void CleanupViews() override;

 private:
  void TakeView(const Handle<ICouponWindowView>& view);
  void HandleOnCouponSubmitted(const std::string& code);
  void HandleCouponRedeemResult(const std::string& code, const ReturnedData& answer);
  void OnCouponSuccessful(const std::string& code);

  ISceneLoader& _sceneLoader;
  ServerMailController& _serverMailController;
  PlatformServer& _platformServer;
  AnalyticsManager& _analyticsManager;
  IPopupController& _popupController;
  InputController& _inputController;
  Handle<ICouponWindowView> _view;
  bool _isLoading = false;
};

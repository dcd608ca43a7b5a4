/*
 * Opens the coupon window, sends a submitted code to the server and turns the answer into a
 * dialog. A failure leaves the window open for another try; a success closes it along with the
 * other menus, and closing the dialog then makes the mail controller look for mail.
 */
#include "economy/controller/coupon/coupon_window_controller.h"

#include "app/analytics/analytics_manager.h"
#include "app/mail/server_mail_controller.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "platform/platform_server.h"
#include "ui/hud/input_controller.h"
#include "ui/i_popup_controller.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

// The values are the error codes in the server's answer, so they must match what it sends.
enum CouponError : int32_t { Offline = 42, NoSuchCoupon = 49, Expired = 50, Exhausted = 51 };

// Only the first error chooses the dialog. An answer that lists none is logged with its status
// code and shown as a network error; an unknown code is logged too and gets the general coupon
// error.
PopupDialog DialogOfFailure(const ReturnedData& answer) {
  if (answer.errors.empty()) {
    Log::Error(Format("Unhandled Coupon redemption response StatusCode:{0}", {answer.StatusCode}));
    return {.Title = "NETWORK_ERROR_TITLE", .Message = "COUPON_ERROR_DESC", .Img = PopupImg::Construction};
  }
  switch (answer.errors.front()) {
    case Offline:
      return {.Title = "COUPON_OFFLINE_TITLE", .Message = "COUPON_OFFLINE_DESC", .Img = PopupImg::Mack};
    case NoSuchCoupon:
      return {.Title = "COUPON_INVALID_TITLE", .Message = "COUPON_INVALID_DESC"};
    case Expired:
      return {.Title = "COUPON_EXPIRED_TITLE", .Message = "COUPON_EXPIRED_DESC", .Img = PopupImg::Sad};
    case Exhausted:
      return {.Title = "COUPON_EXHAUSTED_TITLE", .Message = "COUPON_EXHAUSTED_DESC", .Img = PopupImg::Sad};
    default:
      Log::Error(Format("Unhandled Coupon redemption ErrorCode:{0}", {answer.errors.front()}));
      return {.Title = "COUPON_ERROR_TITLE", .Message = "COUPON_ERROR_DESC", .Img = PopupImg::Construction};
  }
}

}  // namespace

CouponWindowController::CouponWindowController(Container& container)
    : _sceneLoader(container.Get<ISceneLoader>()),
      _serverMailController(container.Get<ServerMailController>()),
      _platformServer(container.Get<PlatformServer>()),
      _analyticsManager(container.Get<AnalyticsManager>()),
      _popupController(container.Get<IPopupController>()),
      _inputController(container.Get<InputController>()) {}

void CouponWindowController::OpenWindow() {
  // The exchange marks the load as begun and tells whether one was already under way, so a second
  // call before the window arrives does not load it twice.
  if (_view || std::exchange(_isLoading, true)) return;
  _sceneLoader.LoadUIAsync<ICouponWindowView>(
      UIScene::CouponWindowUI, "CouponWindowView",
      {*this, [this](const Handle<ICouponWindowView>& view) { TakeView(view); }}, true);
}

void CouponWindowController::TakeView(const Handle<ICouponWindowView>& view) {
  // Cleared before the check for a missing view, so that OpenWindow can try again after a failed
  // load.
  _isLoading = false;
  if (!view) return _sceneLoader.UnloadUIAsync(UIScene::CouponWindowUI, nullptr);
  _view = view;
  view->OnCouponSubmitted.Add<&CouponWindowController::HandleOnCouponSubmitted>(*this);
  view->OnCloseRequested.Add<&CouponWindowController::CleanupViews>(*this);
}

void CouponWindowController::HandleOnCouponSubmitted(const std::string& code) {
  // The button stays off until the answer comes, which keeps one code from being sent twice by a
  // double tap. Only a failure turns it on again, as a success closes the window.
  if (_view) _view->EnableClaimButton(false);
  Log::Plain("Submitted Coupon " + code);
  _platformServer.CouponRedeem(
      code, {*this, [this, code](const EmptyData& answer) { HandleCouponRedeemResult(code, answer); }});
}

// Several answers can be under way, and an earlier one may have closed the window.
void CouponWindowController::HandleCouponRedeemResult(const std::string& code, const ReturnedData& answer) {
  Log::Plain("Got a response from Coupon claimer.");
  Log::Plain(Format("Errors:{0} - {1}", {Replace(answer.ErrorText(), ",", "|"), answer.StatusCode}));
  if (!answer.HasErrors()) return OnCouponSuccessful(code);
  if (_view) _view->EnableClaimButton(true);
  _popupController.ShowDialog(DialogOfFailure(answer));
}

void CouponWindowController::OnCouponSuccessful(const std::string& code) {
  Log::Plain("Coupon success");
  CleanupViews();
  _inputController.CloseAllMenus();
  _analyticsManager.LogAnalytic("CouponClaim", {{"Coupon", code}});
  // The dialog can outlast this controller, so its callback is tied to the mail controller and
  // captures that instead of this.
  ServerMailController& mail = _serverMailController;
  _popupController.ShowDialog({.Title = "COUPON_SUCCESS_TITLE",
                               .Message = "COUPON_SUCCESS_DESC",
                               .Img = PopupImg::Gift,
                               .OnCloseTap = {mail, [&mail] { mail.CheckForMail(); }}});
}

void CouponWindowController::CleanupViews() {
  // Reached from the close button, a success and the controller's own cleanup. The handle is
  // nulled as the unload starts, so a second call does nothing.
  if (_view) _sceneLoader.UnloadUIAsync(UIScene::CouponWindowUI, std::exchange(_view, nullptr));
}

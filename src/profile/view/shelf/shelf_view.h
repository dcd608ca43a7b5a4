#pragma once
#include "engine/outside/phone/i_web_view.h"
#include "engine/scene/files/references.h"
#include "profile/view/interfaces/i_shelf_view.h"
#include "ui/popups/popup_base_view.h"

class WebPageView;

// The maker's site in a web view. A page that doesn't come is asked for again, ever more patiently. Pages talk back
// in messages of the form "[type]payload": of a game that was visited, of an address for the newsletter, of links.
class ShelfView : public PopupBaseView, public virtual IShelfView {
 public:
  void OnShowSelf(std::optional<ShelfPages> page, const std::string& userID, bool showSpinner) override;
  void DestroySelf() override { _retryRoutine.Stop(); }

  void OnCreate() override;

 private:
  static constexpr int32_t FirstRetryTime = 5, LongestRetryTime = 8;  // seconds

  void OnHomePressed(IButtonView&);
  void CreateWebView();
  void ShowSpinner(bool isShown);
  void ConfigureURL(std::optional<ShelfPages> page);
  Task LoadUrl();
  Task WatchForTimeout(std::optional<ShelfPages> page);

  void HandleTerminated(const std::string& reason);
  void HandleMessage(const std::string& message);
  void ClaimRewardForGame(const std::string& name);
  void TrySubscribeNewsletter(const std::string& address);
  void OpenLinkFromString(const std::string& name);

  std::string BaseUrl, Url, _cachedUserID;
  Handle<WebPageView> _webView;
  TaskRun _attempt, _retryRoutine;
  int32_t _retryTime = FirstRetryTime;
  bool _spamblocker = false;  // a load is under way, and no other begins
  bool _hasLoaded = false, _hasBridge = false;

  int32_t rewardAmount = 2;
  Template webViewTemplate;
  Handle<Object> webViewContainer, spinnerContainer, timeoutContainer;
  Handle<ButtonView> homeButton;
  DESCRIBE_MORE(PopupBaseView, rewardAmount, webViewTemplate, webViewContainer, spinnerContainer, timeoutContainer,
                homeButton)
};

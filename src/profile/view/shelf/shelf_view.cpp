/*
 * Shows the maker's site in a popup and keeps asking until the page has come. OnShowSelf builds
 * the address and starts two tasks side by side: LoadUrl, which waits for the page, and
 * WatchForTimeout, which waits for the clock. A finished load stops the watch; a timeout replaces
 * the web view, which stops the load, and starts over. Meanwhile _spamblocker keeps a second load
 * from starting. What the page says arrives in HandleMessage, which hands out rewards, signs up
 * for the newsletter or opens links.
 */
#include "profile/view/shelf/shelf_view.h"

#include <algorithm>
#include <map>

#include "app/settings/application_settings.h"
#include "app/state/game_server_data.h"
#include "content/texts/i_localisation_manager.h"
#include "economy/model/i_reward_manager.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/run/clock.h"
#include "engine/outside/web_address.h"
#include "platform/accounts/player_account_manager.h"
#include "platform/kettlewick_game.h"
#include "profile/model/news/email_address.h"
#include "profile/model/news/maker_site.h"
#include "services/view/phone/web_page_view.h"

namespace {

using enum KettlewickGame;

// As the site and the saved game know them.
const std::map<KettlewickGame, std::string> gameToName{
    {GoosePatrol, "Goose Patrol"}, {TeaAtFour, "Tea at Four"},  {SlowPost, "Slow Post"},
    {PrizeMarrow, "Prize Marrow"}, {Hollowmere, "Hollowmere"},  {NightFerry, "Night Ferry"},
    {SockDrawer, "Sock Drawer"},   {HedgeHotel, "Hedge Hotel"}, {KiteWeather, "Kite Weather"},
    {OwlLibrary, "Owl Library"},   {BeeBorough, "Bee Borough"}};

// Frames and windows of other sites can post to a page too.
constexpr const char* BridgeScript =
    "window.addEventListener('message', event => {"
    "  if (event.data && event.origin === location.origin) window.game.postMessage(event.data);"
    "});";

void LogWebview(const std::string& text) { Log::Plain("[webview] " + text); }

// Names the games still to be rewarded, without this one. If only "Slow Post" has been paid, nine
// of the eleven names remain.
std::string UnclaimedGames(const ObservableListItemCount& paid) {
  std::vector<std::string> names;
  for (const auto& [game, name] : gameToName)
    if (game != Hollowmere && paid.GetCount(name) == 0) names.push_back(name);
  return Join(names, ",");
}

}  // namespace

void ShelfView::OnCreate() {
  PopupBaseView::OnCreate();
  // Needed before the first page is shown: addresses are built on it, and HandleMessage compares
  // the page's site with it.
  BaseUrl = MakerSite::BaseUrl(GetContainer().Get<ApplicationSettings>());
  homeButton->OnButtonTap.Add<&ShelfView::OnHomePressed>(*this);
}

void ShelfView::OnHomePressed(IButtonView&) {
  // A new web view also clears _spamblocker, so the home button works even while another page is
  // loading.
  CreateWebView();
  OnShowSelf(ShelfPages::home, "", true);
}

// --- showing a page

void ShelfView::OnShowSelf(std::optional<ShelfPages> page, const std::string& userID, bool showSpinner) {
  // An empty ID keeps the one known before, which is why calls from within this class can pass "".
  if (!userID.empty()) _cachedUserID = userID;
  if (!_webView) CreateWebView();
  timeoutContainer->SetActive(false);
  ShowSpinner(showSpinner);
  ConfigureURL(page);
  // While a load is under way the call ends here, with only Url renewed. LoadUrl still picks that
  // up if it hasn't yet handed the address to the web view.
  if (std::exchange(_spamblocker, true)) return;
  _attempt.Stop();
  _retryRoutine.Stop();
  // The watch starts before the load, because LoadUrl stops _retryRoutine when it ends and must
  // find the right one there.
  _retryRoutine = Start(WatchForTimeout(page));
  _attempt = Start(LoadUrl());
}

void ShelfView::CreateWebView() {
  LogWebview("creating a web view");
  if (_attempt.IsRunning()) Log::Plain("cancellation requested, aborting");
  // LoadUrl holds a reference to the old web view, so it has to stop before that is destroyed. The
  // stopped task can no longer clear _spamblocker, so that is done here.
  _attempt.Stop();
  _spamblocker = false;
  if (_webView) _webView->Owner().Destroy();
  _webView = webViewTemplate.Copy(*webViewContainer).Get<WebPageView>();

  IWebView& web = _webView->Web();  // heard only as long as it is the current one
  web.OnLoaded.Add(*_webView, [this] { _hasLoaded = true; });
  web.OnMessage.Add(*_webView, [this](const std::string& message) { HandleMessage(message); });
  web.OnAddressChanged.Add(*_webView, [](const std::string& address) { LogWebview("URL changed: " + address); });
  web.OnTerminated.Add(*_webView, [this](const std::string& reason) { HandleTerminated(reason); });
}

void ShelfView::ShowSpinner(bool isShown) {
  _webView->Owner().SetActive(!isShown);
  spinnerContainer->SetActive(isShown);
}

// An empty value drops its whole pair: with no user ID known, the query has no "userid". Without a
// page the address ends at the language path, followed by the query.
void ShelfView::ConfigureURL(std::optional<ShelfPages> page) {
  const std::pair<std::string, std::string> query[] = {
      {"game", gameToName.at(Hollowmere)},
      {"userid", _cachedUserID},
      {"platform", Device::Current().IsAndroid() ? "android" : "ios"},
      {"unclaimed", UnclaimedGames(GetContainer().Get<GameServerData>().NewsData.LinkIncentiveGivenStates)},
      {"cansub", "true"}};
  std::vector<std::string> pairs;
  for (const auto& [key, value] : query)
    if (!value.empty()) pairs.push_back(key + "=" + value);
  Url = BaseUrl + MakerSite::LanguagePath(GetContainer().Get<ILocalisationManager>().LanguageCode()) +
        (page ? "/" + NameOf(*page) : "") + "?" + Join(pairs, "&");
  if (page == ShelfPages::news) OnNewsPageViewed();
}

// Ends with the web view that it loads into.
Task ShelfView::LoadUrl() {
  IWebView& web = _webView->Web();
  // Lowered before the address is loaded, or the signals of an earlier page would pass for this
  // one's.
  _hasLoaded = _hasBridge = false;
  try {
    while (!web.IsInitialised()) co_await NextFrame();
    web.Load(Url);
    LogWebview("loading URL: [" + Url + "]");
    while (!_hasLoaded) co_await NextFrame();
    LogWebview("WaitForNextPageLoadToFinish");
    // The script goes in only once the page has loaded, and the spinner stays until it has run, so
    // the player doesn't see a page that can't talk back yet.
    web.RunScript(BridgeScript, {*_webView, [this](const std::string&) { _hasBridge = true; }});
    while (!_hasBridge) co_await NextFrame();
    ShowSpinner(false);
    timeoutContainer->SetActive(false);
    _spamblocker = false;
    // Patience shown to a slow page isn't carried over to the next, which starts at 5 seconds
    // again.
    _retryTime = FirstRetryTime;
    LogWebview("PAGE LOADED SUCCESSFULLY");
  } catch (const std::exception& error) {
    Log::Error(std::string("Exception in LoadUrl: ") + error.what());
  }
  // Otherwise the watch would run out and replace a page that has already come.
  _retryRoutine.Stop();
}

Task ShelfView::WatchForTimeout(std::optional<ShelfPages> page) {
  for (float elapsed = 0; elapsed < static_cast<float>(_retryTime); elapsed += Clock::Delta()) co_await NextFrame();
  LogWebview(Format("uh oh, looks like we timed out... RE-CREATING WEBVIEW...{0}", {_retryTime}));
  CreateWebView();
  OnShowSelf(page, "", true);
  // The waits grow from 5 to 8 seconds by one at a time and then stay at 8, with timeoutContainer
  // shown while the attempts go on. It has to be shown after OnShowSelf, which hides it.
  if (_retryTime < LongestRetryTime)
    ++_retryTime;
  else
    timeoutContainer->SetActive(true);
}

// --- what the page says

void ShelfView::HandleTerminated(const std::string& reason) {
  Log::Plain("The web content process was terminated. Reason: " + reason);
  // Loads nothing itself, but a watch that is still running asks for its page again when its time
  // is up.
  CreateWebView();
}

void ShelfView::HandleMessage(const std::string& message) {
  // "[gameVisited]Slow Post" has its bracket at 12, which gives the type "gameVisited" and the
  // payload "Slow Post". Messages of another form are dropped.
  const std::size_t end = message.find(']');
  if (!message.starts_with('[') || end == message.npos) return;
  // The web view may have moved on to another site, whose messages must not earn rewards or open
  // links.
  if (!WebAddress::IsSameSite(_webView->Web().GetAddress(), BaseUrl)) return;
  const std::string type = message.substr(1, end - 1), payload = message.substr(end + 1);
  if (type == "log") LogWebview(payload);
  if (type == "gameVisited") ClaimRewardForGame(payload);
  if (type == "emailEntered") TrySubscribeNewsletter(payload);
  if (type == "openPageInWebview") OpenLinkFromString(payload);
  if (type == "openExternalLink") {
    LogWebview("Trying to open external link: " + payload);
    Device::Current().OpenAddress(payload);
  }
}

void ShelfView::ClaimRewardForGame(const std::string& name) {
  const auto game = std::ranges::find_if(gameToName, [&](const auto& entry) { return entry.second == name; });
  if (game == gameToName.end()) return LogWebview("Couldn't find game " + name + " in gameName lookup");
  auto& paid = GetContainer().Get<GameServerData>().NewsData.LinkIncentiveGivenStates;
  if (game->first == Hollowmere || paid.GetCount(name) > 0) return LogWebview(name + " reward already claimed");
  // Counted before the page is shown again, since the new address lists the unclaimed games from
  // these counts.
  paid.Increment(name, 1);
  GetContainer().Get<IRewardManager>().GiveReward(RewardTypes::HC, "", rewardAmount, RewardDisplayParams::None());
  LogWebview(name + " reward claimed!");
  OnShowSelf(ShelfPages::home, "", false);  // it offers only what is left
  _spamblocker = false;                     // whatever is tapped meanwhile comes in its place
}

void ShelfView::TrySubscribeNewsletter(const std::string& address) {
  const auto fail = [this] { OnPopupShown("ERROR_TITLE", "COUPON_ERROR_TITLE"); };
  const auto thank = [this] {
    OnPopupShown("COUPON_SUCCESS_TITLE", "THANK_YOU");
    OnCloseRequested();
  };
  // An address of the wrong form is turned down here and never reaches the account manager.
  if (!IsEmailAddress(address)) return fail();
  GetContainer().Get<PlayerAccountManager>().RegisterEmail(address, {*this, thank}, {*this, fail});
}

void ShelfView::OpenLinkFromString(const std::string& name) {
  LogWebview("Trying to open page from string:" + name);
  const auto page = ParseEnum<ShelfPages>(name);
  LogWebview((page ? "opening page from string:" : "couldn't open page:") + name);
  // An unknown name leaves page empty, and then the site opens without a page of its own in the
  // address.
  OnShowSelf(page, "", true);
}

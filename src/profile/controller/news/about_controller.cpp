/*
 * Shows the links and the news in one window and pays the rewards promised for visiting them. Fill
 * connects the view, builds the link table for the current language and lists whatever news has
 * already been downloaded, then does so again when more arrives. The saved NewsData remembers
 * which links and items have been paid, both for the view's display and to refuse a second
 * payment.
 */
#include "profile/controller/news/about_controller.h"

#include "app/settings/application_settings.h"
#include "app/state/game_server_data.h"
#include "content/texts/i_localisation_manager.h"
#include "economy/model/i_reward_manager.h"
#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "profile/controller/news/news_download_controller.h"
#include "profile/model/news/maker_site.h"
#include "ui/i_popup_controller.h"

namespace {

struct RewardList {
  std::vector<RewardBundleItem> Rewards;
  DESCRIBE(Rewards)
};

std::vector<RewardBundleItem> RewardsOf(const NewsItem& item) {
  // Most simply an item without a reward, which shouldn't be logged as broken JSON.
  if (item.rewardData.empty()) return {};
  try {
    RewardList list;
    ReadJson(item.rewardData, list);
    return list.Rewards;
  } catch (const std::exception&) {
    // Broken reward data costs the item only its rewards: it is still listed, and so are those
    // after it.
    Log::Warning(Format("newsItem {0} ({1}) rewards not valid JSON:\n{2}", {item.id, item.titleText, item.rewardData}));
    return {};
  }
}

// True just for the call that books the ID. The first visit finds 0, raises it to 1 and may pay;
// the next finds 1 and stops before Increment.
bool BookOnce(ObservableListItemCount& given, const std::string& id) {
  return given.GetCount(id) == 0 && given.Increment(id, 1);
}

RewardDisplayParams ShownAt(Vector3 position) { return {.ShouldOverridePosition = true, .OverridePosition = position}; }

}  // namespace

AboutController::AboutController(Container& container)
    : WindowController(container, UIScene::AboutUI, "AboutUI"),
      _seen(container.Get<GameServerData>().NewsData),
      _rewardManager(container.Get<IRewardManager>()),
      _applicationSettings(container.Get<ApplicationSettings>()),
      _news(container.Get<NewsDownloadController>()),
      _localisationManager(container.Get<ILocalisationManager>()),
      _popupController(container.Get<IPopupController>()) {}

void AboutController::Fill(IAboutView& view) {
  view.OnIncentivisedLinkVisited.Add<&AboutController::HandleIncentivisedLinkVisited>(*this);
  view.OnIncentivisedNewsVisited.Add<&AboutController::HandleIncentivisedNewsVisited>(*this);
  view.OnNewsShown.Add<&AboutController::HandleNewsShown>(*this);
  view.OnPopupShown.Add<&AboutController::HandlePopupShown>(*this);
  view.SetupSocialDataLookup(SocialLinkData::Table(MakerSite::BaseUrl(_applicationSettings) +
                                                   MakerSite::LanguagePath(_localisationManager.LanguageCode())));
  // Both are needed: the call shows what is there already, and the event covers a download that
  // ends while the window is open.
  LoadNewsFromServer();
  _news.OnNewsItemsArrived.Add<&AboutController::LoadNewsFromServer>(*this);  // a slow server answers once
  // Read only here, so SetContextualOpenParams has to be called before the window is filled.
  if (_openToNews)
    view.ActivateNewsTab();
  else
    view.ActivateAboutTab();
}

void AboutController::LoadNewsFromServer() {
  std::vector<NewsViewItem> posts;
  for (NewsItem& item : _news.NewsItems) {
    // The highest ID listed so far, whatever the order: 7, 12 and 9 give 12. HandleNewsShown marks
    // the news as seen up to it.
    _latestNewsID = std::max(_latestNewsID, item.id);
    item.CacheLocalisedText(_localisationManager.LanguageCode());  // it may have changed since the download
    // The ID as text is the key under which a paid reward is looked up, so the booking has to use
    // the same form.
    const std::string id = ToText(item.id);
    posts.push_back({.ID = id,
                     .Title = item.LocalisedTitle,
                     .Body = item.LocalisedBody,
                     .ButtonText = item.LocalisedButton,
                     .ButtonLinkURL = item.discussLink,
                     .ImageURL = item.imageUrl,
                     .Rewards = RewardsOf(item),
                     .IsActive = item.isActive,
                     .IncentiveGiven = _seen.NewsIncentiveGivenStates.GetCount(id) > 0,
                     .LanguageCode = item.CachedLanguageCode});
  }
  _view->SetupNewsItems(posts);
}

void AboutController::HandleNewsShown() { _news.MarkSeen(_latestNewsID); }

void AboutController::HandlePopupShown(const std::string& title, const std::string& message,
                                       const Callback<>& onCloseTap) {
  _popupController.ShowDialog({.Title = title, .Message = message, .OnCloseTap = onCloseTap});
}

void AboutController::HandleIncentivisedLinkVisited(const std::string& linkID, Vector3 position) {
  // Booked before it is paid, so a repeated visit finds the link taken. The amount is the same for
  // each link.
  if (BookOnce(_seen.LinkIncentiveGivenStates, linkID))
    _rewardManager.GiveReward(RewardTypes::HC, "", SocialLinkData::LinkReward, ShownAt(position));
}

void AboutController::HandleIncentivisedNewsVisited(const std::string& newsID,
                                                    const std::vector<RewardBundleItem>& rewards, Vector3 position) {
  // One booking covers the whole bundle, so it stands before the loop. Inside it, the first reward
  // would block the rest.
  if (!BookOnce(_seen.NewsIncentiveGivenStates, newsID)) return;
  for (const RewardBundleItem& reward : rewards) _rewardManager.GiveReward(reward, ShownAt(position));
}

/*
 * Fetches two lists of news and works out whether the player has something new to see. Both
 * answers raise one shared latest ID, in whichever order they come, and the badge is lit while the
 * saved last seen ID is below it. The game's own items are also kept for the windows, which are
 * told through OnNewsItemsArrived and report back through MarkSeen.
 */
#include "profile/controller/news/news_download_controller.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "platform/kettlewick_game.h"
#include "platform/platform_server.h"
#include "ui/hud/input_controller.h"

namespace {

// "3 May [Hollowmere, SlowPost]" is for these two games, a date without tags for all.
bool IsForThisGame(std::string_view date) {
  // Empty brackets are passed over: in "3 May [] [SlowPost]" the second pair counts. Without a
  // closed pair of tags the item is for all games.
  std::size_t open = date.find('[');
  while (open != date.npos && date.substr(open).starts_with("[]")) open = date.find('[', open + 1);
  const std::size_t close = date.find(']', open);
  if (close == date.npos) return true;
  // Spaces are removed first, as a tag after ", " would otherwise not equal the game's name.
  const auto tags = Split(Replace(date.substr(open + 1, close - open - 1), " ", ""), ",");
  return std::ranges::count(tags, NameOf(KettlewickGame::Hollowmere)) > 0;
}

}  // namespace

NewsDownloadController::NewsDownloadController(Container& container)
    : _seen(container.Get<GameServerData>().NewsData),
      _platformServer(container.Get<PlatformServer>()),
      _inputController(container.Get<InputController>()),
      _localisationManager(container.Get<ILocalisationManager>()) {}

void NewsDownloadController::SetupController() {
  if (!_platformServer.AccessToken) return;  // a game that is saved on the device alone
  _platformServer.CheckGlobalNews({*this, [this](const GlobalNewsData& data) { OnGlobalNewsDownloaded(data); }});
  _platformServer.CheckNews({*this, [this](NewsData data) { OnNewsDownloaded(std::move(data)); }});
}

void NewsDownloadController::OnGlobalNewsDownloaded(const GlobalNewsData& data) {
  for (const GlobalNewsItem& item : data.globalNewsItems)
    if (IsForThisGame(item.date_text)) _latestNewsID = std::max(_latestNewsID, item.id);
  UpdateAlert();
}

void NewsDownloadController::OnNewsDownloaded(NewsData data) {
  NewsItems.clear();
  for (NewsItem& item : data.newsItems) {
    item.CacheLocalisedText(_localisationManager.LanguageCode());
    // Read before the item is moved into NewsItems below.
    _latestNewsID = std::max(_latestNewsID, item.id);
    if (item.isActive) NewsItems.push_back(std::move(item));
  }
  // Puts the last item received first, so NewsItems is newest first as long as the list arrives
  // oldest first.
  std::ranges::reverse(NewsItems);
  UpdateAlert();
  OnNewsItemsArrived();
}

void NewsDownloadController::UpdateAlert() const { _inputController.SetNewsAlert(IsNewNews()); }

bool NewsDownloadController::IsNewNews() const { return _seen.LastSeenNewsID < _latestNewsID; }

void NewsDownloadController::HandleOnNewsopened() { MarkSeen(_latestNewsID); }

void NewsDownloadController::MarkSeen(int32_t newsID) {
  // Never goes back: with 12 seen, marking 9 leaves 12.
  _seen.LastSeenNewsID = std::max(_seen.LastSeenNewsID, newsID);
  UpdateAlert();
}
